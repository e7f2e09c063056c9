import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { AlertTriangleWarning } from '#/ui/icons/alertMarks';
import { CloseIcon } from '#/ui/icons/controlGlyphs';
import { Typography } from '#/ui/Typography';

type CartWarningProps = {
  warning?: string;
  /** What the customer can do about the problem. */
  redBoldWarning?: string;
  children?: ReactNode;
  onWarningPress?: () => void;
  onClose?: () => void;
  hideCloseButton?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/** A warning about something in the order that needs attention. */
export function CartWarning({
  warning,
  redBoldWarning,
  children,
  onWarningPress,
  onClose,
  hideCloseButton = false,
  testID,
  accessibilityLabel,
  accessibilityHint,
}: CartWarningProps) {
  return (
    <View testID={testID} style={styles.box}>
      <View style={styles.icon}>
        <AlertTriangleWarning />
      </View>
      <Pressable
        onPress={onWarningPress}
        hitSlop={10}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        testID={testIds.cart.cartWarning.cartWarningButton}
        style={styles.message}
      >
        <Typography.SmallParagraph>
          {warning}
          {redBoldWarning && (
            <Typography.SmallParagraphSemiBold style={styles.red}>
              {` ${redBoldWarning}`}
            </Typography.SmallParagraphSemiBold>
          )}
        </Typography.SmallParagraph>
        {children}
      </Pressable>
      {!hideCloseButton && (
        <Pressable
          onPress={onClose}
          hitSlop={10}
          accessibilityRole="button"
          accessibilityLabel={labels.cart.closeButon}
          testID={testIds.cart.cartWarning.closeButton}
        >
          <CloseIcon size={18} color={colors.neutralUtility.black} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    columnGap: spacing.spaceThree,
    padding: spacing.spaceThree,
    borderRadius: 8,
    backgroundColor: colors.neutral.black100,
  },
  icon: { paddingTop: 2 },
  message: { flex: 1 },
  red: { color: colors.primary.red700 },
});
