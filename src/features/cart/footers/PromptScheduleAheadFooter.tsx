import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Typography } from '#/ui/Typography';
import { FooterGradient } from './FooterGradient';

type PromptScheduleAheadFooterProps = { onPress: () => void; isLoading: boolean };

/** Shown when the store is closed but takes orders for later. */
export function PromptScheduleAheadFooter({ onPress, isLoading }: PromptScheduleAheadFooterProps) {
  return (
    <FooterGradient testID={testIds.cart.scheduleAheadFooterContainer} style={styles.footer}>
      <Typography.LargeParagraphBold style={styles.text}>
        {appCopy.cart.scheduleAheadFooterMessageText}
      </Typography.LargeParagraphBold>
      <Button
        title={appCopy.cart.scheduleForLater.title}
        buttonType={ButtonType.Secondary}
        loading={isLoading}
        disabled={isLoading}
        onPress={onPress}
        accessibilityLabel={labels.menuScreen.scheduleAheadFooterButton}
        accessibilityHint={hints.menu.scheduleAheadFooterButton}
        testID={testIds.cart.scheduleAheadFooterButton}
      />
    </FooterGradient>
  );
}

export default PromptScheduleAheadFooter;

const styles = StyleSheet.create({
  footer: { flexGrow: 1 },
  text: { color: colors.neutralUtility.white, textAlign: 'center' },
});
