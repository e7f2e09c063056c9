import { ActivityIndicator, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { AlertTriangle } from '#/ui/icons/alertMarks';
import { OverlayHeading } from '#/ui/OverlayHeading';
import { ScreenModal } from '#/ui/ScreenModal';
import { Typography } from '#/ui/Typography';

type DeleteAddressConfirmationProps = {
  visible: boolean;
  handlePrimaryPress: () => void;
  handleSecondaryPress: () => void;
  loading?: boolean;
  /** Nothing can be pressed. */
  disabled?: boolean;
  onRequestClose?: () => void;
};

const header = 'Remove Address';
const body = 'Are you sure you want to remove this address?';
const mainButton = 'Yes, Remove';
const cancelButton = 'Cancel';

const ids = testIds.changePasswordScreen;
const { red700, red900 } = colors.primary;
const { white } = colors.neutralUtility;

/** Asks for confirmation before deleting a saved address. */
export function DeleteAddressConfirmation({
  visible,
  handlePrimaryPress,
  handleSecondaryPress,
  loading = false,
  disabled = false,
  onRequestClose = handleSecondaryPress,
}: DeleteAddressConfirmationProps) {
  const { width, height } = useWindowDimensions();
  const side = 0.175 * Math.min(width, height);
  return (
    <ScreenModal
      transparent
      visible={visible}
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
    >
      <View style={styles.layer}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          disabled={disabled}
          onPress={handleSecondaryPress}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.card}>
          <AlertTriangle width={side} height={side} color={red700} />
          <OverlayHeading as={Typography.SmallParagraphBold} style={styles.header}>
            {header}
          </OverlayHeading>
          <Typography.SmallParagraph style={styles.body}>{body}</Typography.SmallParagraph>
          <Pressable
            accessibilityRole="button"
            testID={ids.mainButton}
            accessibilityLabel={labels.changePasswordScreen.mainButton}
            accessibilityHint="Removes this address from your account"
            aria-busy={loading}
            disabled={disabled}
            onPress={handlePrimaryPress}
            android_ripple={{ color: red900 }}
            style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
          >
            {loading ? (
              <ActivityIndicator color={white} />
            ) : (
              <Typography.LargeParagraphBold style={styles.caption}>
                {mainButton}
              </Typography.LargeParagraphBold>
            )}
          </Pressable>
        </View>
        <Pressable
          accessibilityRole="button"
          testID={ids.secondaryButton}
          accessibilityLabel={labels.changePasswordScreen.cancelButton}
          accessibilityHint="Keeps this address"
          disabled={disabled}
          onPress={handleSecondaryPress}
          hitSlop={12}
          style={styles.cancel}
        >
          <Typography.LargeParagraphBold style={styles.caption}>{cancelButton}</Typography.LargeParagraphBold>
        </Pressable>
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  card: {
    alignItems: 'center',
    marginHorizontal: 24,
    padding: spacing.spaceFive,
    borderRadius: 16,
    backgroundColor: white,
    ...shadows.blackShadow,
  },
  header: { marginTop: spacing.spaceFour },
  body: { marginVertical: spacing.spaceThree, textAlign: 'center' },
  remove: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    height: 48,
    marginTop: spacing.spaceTwo,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: red700,
  },
  pressed: { backgroundColor: red900 },
  caption: { textAlign: 'center', color: white },
  cancel: { alignSelf: 'center', marginTop: spacing.spaceFive },
});
