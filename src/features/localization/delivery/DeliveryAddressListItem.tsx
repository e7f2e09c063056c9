import type { CustomerAddress } from 'client-core';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { Easing, FadeIn, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { addressText } from '#/foundation/texts/addressText';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { StoreStatusCircle } from '#/ui/icons/alertMarks';
import { SkeletonLoader } from '#/ui/skeletons/SkeletonLoader';
import { Typography } from '#/ui/Typography';
import { useDeliveryAddressEta } from './useDeliveryAddressEta';
import { DeliveryAddressActions, useDeliveryLocalization } from './useDeliveryLocalization';
import { SunkenEdges } from '../SunkenEdges';

type DeliveryAddressListItemProps = {
  /** The card's index in the list. */
  id: string;
  data: CustomerAddress;
  /** The card is expanded and shows its buttons. */
  selected: boolean;
  onCardPress: () => void;
  onLayout?: ViewProps['onLayout'];
};

const ids = testIds.localizationSheet;
const motion = { duration: 700, easing: Easing.bezier(0.25, 0, 0.25, 1) };

/** A saved address with its estimated delivery time. */
export function DeliveryAddressListItem({
  id,
  data: address,
  selected,
  onCardPress,
  onLayout,
}: DeliveryAddressListItemProps) {
  const eta = useDeliveryAddressEta(address);
  const { handleAddressSubmit, isSubmitting } = useDeliveryLocalization();
  const { deliveryUnavailable } = appCopy.localization.storeInfo;
  const height = heightOf(address, selected);
  const heightStyle = useAnimatedStyle(() => ({ height: withTiming(height, motion) }));

  return (
    <Animated.View style={[styles.card, heightStyle]} onLayout={onLayout}>
      <Pressable
        accessibilityRole="text"
        testID={ids.deliverySavedAddress + id}
        onPress={() => {
          onCardPress();
          eta.askAgain();
        }}
        style={styles.text}
      >
        <AddressLines address={address} etaText={eta.etaText} />
        {eta.loading ? (
          <View testID={ids.deliverHereButtonLoader} style={styles.status}>
            <SkeletonLoader width={207} height={8} rx="4" ry="4" viewBox="0 0 207 8" />
          </View>
        ) : (
          <View style={styles.status}>
            <StoreStatusCircle color={eta.color} />
            <Typography.SmallParagraph numberOfLines={1} style={styles.statusText} testID={ids.etaText}>
              {eta.etaText}
            </Typography.SmallParagraph>
          </View>
        )}
      </Pressable>
      {selected && (
        <>
          <Animated.View entering={FadeIn.duration(800)} style={styles.buttons}>
            <Button
              title={appCopy.localization.delivery.editAddress}
              buttonType={ButtonType.Secondary}
              smallHeight
              disabled={isSubmitting}
              onPress={() =>
                openScreen(Navigators.LandingNavigator, ScreenNames.DeliveryAddressForm, {
                  deliveryAddress: address,
                })
              }
              testID={ids.editSavedAddress + id}
              accessibilityLabel={labels.localizationSheet.deliveryEditButton}
            />
            <Button
              title={appCopy.localization.delivery.deliverHere}
              buttonType={ButtonType.Primary}
              smallHeight
              disabled={eta.loading || !eta.canDeliver || eta.etaText === deliveryUnavailable}
              loading={isSubmitting}
              onPress={() => void handleAddressSubmit(address, DeliveryAddressActions.LOCALIZE)}
              containerStyle={styles.deliver}
              testID={ids.selectDeliveryAddress + id}
              accessibilityLabel={labels.localizationSheet.deliverySelectionButton}
              accessibilityHint={hints.localizationSheet.deliverySelectionButton}
            />
          </Animated.View>
          <SunkenEdges />
        </>
      )}
    </Animated.View>
  );
}

function AddressLines({ address, etaText }: { address: CustomerAddress; etaText: string }) {
  const { name = '', address1, address2, city, state, postalCode, isDefault } = address;
  const { savedAddressName, savedAddressIsPrimary } = labels.localizationSheet;
  const hintsOf = hints.localizationSheet;
  return (
    <View fsClass={FsClasses.mask}>
      {hasNameLine(address) && (
        <View style={styles.names}>
          {name !== '' && (
            <Typography.LargeParagraphBold
              numberOfLines={1}
              style={styles.name}
              accessibilityLabel={savedAddressName}
              accessibilityHint={hintsOf.savedAddressName(name, address1, etaText)}
            >
              {stringUtils.capitalizeEachWord(name)}
            </Typography.LargeParagraphBold>
          )}
          {isDefault && (
            <Typography.LargeParagraphBold
              numberOfLines={1}
              style={styles.primary}
              accessibilityLabel={savedAddressIsPrimary}
              accessibilityHint={hintsOf.savedAddressIsPrimary(name, address1, etaText)}
            >
              {name ? '\u00a0- Primary' : 'Primary'}
            </Typography.LargeParagraphBold>
          )}
        </View>
      )}
      <Typography.SmallParagraph numberOfLines={1} testID={ids.displayedAddress}>
        {addressText([address1, address2 && `${address2},`])}
      </Typography.SmallParagraph>
      <Typography.SmallParagraph numberOfLines={1}>
        {addressText(stringUtils.capitalizeEachWord(city), state, postalCode)}
      </Typography.SmallParagraph>
    </View>
  );
}

const hasNameLine = ({ name, isDefault }: CustomerAddress) => Boolean(name || isDefault);

export function heightOf(address: CustomerAddress, isOpen = false): number {
  if (hasNameLine(address)) return isOpen ? 199 : 140;
  return isOpen ? 175 : 116;
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderBottomWidth: 1, borderBottomColor: colors.neutral.black200 },
  text: {
    paddingTop: spacing.spaceFive,
    paddingBottom: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
  },
  names: { flexDirection: 'row', height: 24 },
  name: { flexShrink: 1 },
  primary: { flexShrink: 0 },
  status: { flexDirection: 'row', alignItems: 'center', height: 20, marginTop: spacing.spaceTwo },
  statusText: { flexShrink: 1, marginLeft: 4 },
  buttons: { flexDirection: 'row', gap: spacing.spaceThree, paddingHorizontal: spacing.spaceFive },
  deliver: { flex: 1 },
});
