import { appCopy } from '#/foundation/copy';
import { InlineTextButton } from '#/ui/InlineTextButton';

export type FooterSeeAllProps = {
  title: string;
  onPress: () => void;
  label?: string;
  hint?: string;
  testId?: string;
};

export function FooterSeeAll({ title, onPress, label, hint, testId }: FooterSeeAllProps) {
  return (
    <InlineTextButton
      large
      title={`${appCopy.seeAllStringPartial}${title}`}
      onPress={onPress}
      testID={testId}
      accessibilityLabel={label}
      accessibilityHint={hint}
    />
  );
}
