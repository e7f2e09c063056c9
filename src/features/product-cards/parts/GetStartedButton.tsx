import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';

type GetStartedButtonProps = {
  /** The card's test id. */
  cardId: string;
  title?: string;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
};

/** The button of a card that opens the product's builder. */
export function GetStartedButton({ cardId, title = appCopy.getStarted, ...props }: GetStartedButtonProps) {
  return (
    <Button
      {...props}
      title={title}
      buttonType={ButtonType.Secondary}
      testID={testIds.menu.menuCards.getStartedButton(cardId)}
      accessibilityLabel={labels.getStartedButton}
      accessibilityHint={hints.menu.getStartedBtn}
    />
  );
}
