import { useCustomerInfoQuery } from 'client-core';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { useNetStorageAccessList } from '#/analytics/useNetStorageAccessList';
import { DeliveryCarryoutAddress } from '#/features/cart/address/DeliveryCarryoutAddress';
import { useAddressETA } from '#/features/cart/address/useAddressETA';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useDecision } from '#/platform/experiments';
import { Switch, type SwitchProps } from '#/ui/CustomSwitch';
import { Typography } from '#/ui/Typography';
import { DeliveryInstructions, type DeliveryInstructionsProps } from './DeliveryInstructions';

type DeliveryCarryoutCheckoutSectionProps = DeliveryInstructionsProps & {
  scheduleAheadMsg?: string;
  curbsideDisabled: boolean;
  isSmsChecked: boolean;
  setIsSmsChecked: (isChecked: boolean) => void;
  isContactlessChecked: boolean;
  setIsContactlessChecked: (isChecked: boolean) => void;
};

const ids = testIds.checkout;

/** The address and time of the order, and the options for a delivery. */
export function DeliveryCarryoutCheckoutSection({
  scheduleAheadMsg,
  ...deliveryChoices
}: DeliveryCarryoutCheckoutSectionProps) {
  const { eta, formattedAddress, isCarryout } = useAddressETA();

  return (
    <View testID={ids.containerView} style={styles.section}>
      <View testID={ids.deliveryCarryoutHeader} style={styles.header}>
        <Typography.HeaderTwo accessibilityRole="header" testID={ids.occasionText}>
          {isCarryout ? 'Carryout' : 'Delivery'}
        </Typography.HeaderTwo>
        <Typography.LargeParagraphSemiBold
          style={styles.time}
          testID={scheduleAheadMsg ? ids.futureOrderText : ids.etaText}
        >
          {scheduleAheadMsg ?? eta.status}
        </Typography.LargeParagraphSemiBold>
        <View testID={ids.addressText} style={styles.address}>
          <DeliveryCarryoutAddress formattedAddress={formattedAddress} centered />
        </View>
      </View>
      {!isCarryout && <DeliveryChoices {...deliveryChoices} />}
    </View>
  );
}

function DeliveryChoices({
  curbsideDisabled,
  deliveryInstructions,
  setDeliveryInstructions,
  isSmsChecked,
  setIsSmsChecked,
  isContactlessChecked,
  setIsContactlessChecked,
}: Omit<DeliveryCarryoutCheckoutSectionProps, 'scheduleAheadMsg'>) {
  const [{ enabled: takesInstructions }] = useDecisionWithVersion(
    featureFlags.showDeliveryInstructionsInCheckout,
  );
  const [{ enabled: offersSms }] = useDecision(featureFlags.hideSmsToggle, { autoUpdate: true });
  const isListed = useIsListed();

  return (
    <View style={styles.choices}>
      {takesInstructions && (
        <DeliveryInstructions
          deliveryInstructions={deliveryInstructions}
          setDeliveryInstructions={setDeliveryInstructions}
        />
      )}
      {offersSms && (
        <View>
          <SwitchRow
            text={appCopy.checkout.smsNotificationCopy}
            isOn={isSmsChecked}
            onPress={() => setIsSmsChecked(!isSmsChecked)}
            accessibilityLabel={labels.checkout.smsNotificationsConsent}
            accessibilityHint={hints.checkout.smsNotificationsConsent}
            testID={ids.smsNotificationsConsent}
          />
          <Typography.HintText style={styles.disclaimer}>
            {appCopy.checkout.disclaimerText}
          </Typography.HintText>
        </View>
      )}
      {(!curbsideDisabled || isListed) && (
        <View testID={ids.curbsideContactlessContainer}>
          <SwitchRow
            text={appCopy.checkout.contactlessText}
            isOn={isContactlessChecked}
            onPress={() => setIsContactlessChecked(!isContactlessChecked)}
            accessibilityLabel={labels.checkout.contactlessDropoff}
            accessibilityHint={hints.checkout.contactlessDropoff}
            testID={ids.contactlessDropoff}
          />
        </View>
      )}
    </View>
  );
}

const SwitchRow = ({ text, ...props }: SwitchProps & { text: string }) => (
  <View style={styles.row}>
    <Switch width={34} {...props} />
    <Typography.SmallParagraph style={styles.text}>{text}</Typography.SmallParagraph>
  </View>
);

/** Whether this customer can always choose a contactless drop-off. */
function useIsListed(): boolean {
  const { getAccessList, userHasAccess } = useNetStorageAccessList(
    featureFlags.showDeliveryInstructionsInCheckout,
  );
  const { currentData: customer } = useCustomerInfoQuery();
  useEffect(() => void getAccessList(), [getAccessList]);
  return userHasAccess(customer?.customerId);
}

const styles = StyleSheet.create({
  section: { backgroundColor: colors.neutralUtility.white },
  header: {
    alignItems: 'center',
    padding: spacing.spaceFive,
    backgroundColor: colors.neutral.black100,
  },
  time: { textAlign: 'center' },
  address: { marginTop: spacing.spaceTwo },
  choices: { rowGap: spacing.spaceFive, padding: spacing.spaceFive },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceFour },
  text: { flex: 1 },
  disclaimer: { marginLeft: 34 + spacing.spaceFour, color: colors.neutral.black700 },
});
