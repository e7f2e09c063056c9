import { Typography, type TypographyProps } from '#/ui/Typography';

/** The name of a choice, in bold when it is chosen. */
export function ChoiceName({ isChosen, ...props }: TypographyProps & { isChosen: boolean }) {
  const Name = isChosen ? Typography.LargeParagraphSemiBold : Typography.LargeParagraph;
  return <Name {...props} />;
}
