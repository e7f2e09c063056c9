import type { PlacePrediction } from '#/platform/places';
import { Typography } from '#/ui/Typography';

type ListRowProps = { data: Pick<PlacePrediction, 'description'>; textSoFar: string };

/** A suggested place, with what the customer typed in bold. */
export function GooglePlacesAutoCompleteListRow({ data, textSoFar }: ListRowProps) {
  return (
    <Typography.SmallParagraph numberOfLines={1}>
      {piecesOf(data.description, textSoFar).map(({ text, isTyped }, position) =>
        isTyped ? <Typography.SmallParagraphBold key={position}>{text}</Typography.SmallParagraphBold> : text,
      )}
    </Typography.SmallParagraph>
  );
}

/** Splits a description at every match of the typed text, ignoring case. */
export function piecesOf(description: string, typed: string): { text: string; isTyped: boolean }[] {
  if (!typed) return [{ text: description, isTyped: false }];
  const literally = typed.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return description
    .split(new RegExp(`(${literally})`, 'i'))
    .map((text, position) => ({ text, isTyped: position % 2 === 1 }))
    .filter(({ text }) => text !== '');
}
