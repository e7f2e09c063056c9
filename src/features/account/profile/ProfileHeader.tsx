import type { Customer } from 'client-core';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { copyText } from '#/platform/clipboard';
import { LinearGradient } from '#/platform/gradient';
import { showToast } from '#/platform/toast';
import { CloseButton } from '#/ui/CloseButton';
import { Typography } from '#/ui/Typography';

type ProfileHeaderProps = { customer?: Customer; isGuest: boolean };

/** Greets the customer. A long press copies their id, to help investigate orders. */
export function ProfileHeader({ customer, isGuest }: ProfileHeaderProps) {
  const { goBack } = useGoBack();
  const { top } = useSafeAreaInsets();
  const paddingTop = top + spacing.spaceFour + (osType.isAndroid() ? 12 : 0);
  return (
    <LinearGradient
      colors={[colors.primary.red900, colors.primary.red700]}
      style={[styles.band, { paddingTop }]}
    >
      <Pressable onLongPress={() => void copyCustomerId(customer?.customerId)} style={styles.greeting}>
        <Typography.HeaderTwo style={styles.text} fsClass={FsClasses.mask}>
          {`Hey, ${isGuest ? appCopy.profile.guestName : nameOf(customer)}`}
        </Typography.HeaderTwo>
      </Pressable>
      <CloseButton
        onPress={goBack}
        testID={testIds.accountScreen.closeButton}
        label={labels.accountScreen.closeButton}
        hint={hints.profileScreen.closeProfileButton}
      />
    </LinearGradient>
  );
}

const nameOf = ({ firstName, lastName }: Partial<Customer> = {}) =>
  firstName && lastName ? `${firstName} ${lastName}` : appCopy.profile.guestName;

async function copyCustomerId(id?: string): Promise<void> {
  try {
    if (!id) throw new Error('The customer is unknown');
    await copyText(id);
    showToast({ type: 'success', text1: 'Customer ID copied to clipboard' });
  } catch {
    showToast({ type: 'errorToast', text1: 'Unable to copy customer ID' });
  }
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.spaceFour,
    paddingBottom: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
  },
  greeting: { flexShrink: 1 },
  text: { color: colors.neutralUtility.white },
});
