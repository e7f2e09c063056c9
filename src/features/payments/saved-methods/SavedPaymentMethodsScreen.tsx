import { KorvuPaymentView } from 'payment-sdk';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { AnimatedHeaderScreen } from '#/ui/AnimatedHeaderScreen';
import { CustomButton } from '#/ui/CustomButton';
import { ListEmptyPizzaBox } from '#/ui/ListEmptyPizzaBox';
import { ReloadLink } from '#/ui/ReloadLink';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { useSavedPaymentsEnabled } from '../useSavedPaymentsEnabled';
import { CardCell } from './CardCell';
import { SavedPaymentMethodsSkeletonLoader } from './SavedPaymentMethodsSkeletonLoader';
import { useSavedPaymentMethods } from './useSavedPaymentMethods';

const { button, errorGraphicText, graphicText } = appCopy.savedPaymentMethods;
const { addButton, emptyList } = testIds.savedPaymentsScreen;

/** "Payments": the customer's saved methods. */
export function SavedPaymentMethodsScreen() {
  const isEnabled = useSavedPaymentsEnabled();
  const { data, isLoading, isUnknown, reload, round, view, ...operations } = useSavedPaymentMethods();
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <View style={styles.unseen}>
        <KorvuPaymentView
          key={round}
          {...korvuFormSharedProps({ forceGuestForm: !isEnabled })}
          {...view}
          webViewStyles={{}}
        />
      </View>
      <AnimatedHeaderScreen
        title={appCopy.profile.payments}
        isLoading={isLoading}
        containerStyles={styles.content}
      >
        {isLoading && <SavedPaymentMethodsSkeletonLoader />}
        {!isLoading && data.length === 0 && (
          <ListEmptyPizzaBox testID={emptyList} message={isUnknown ? errorGraphicText : graphicText} />
        )}
        {!isLoading && isUnknown && <ReloadLink onPress={reload} />}
        {data.map((item) => (
          <CardCell key={item.paymentMethodId} item={item} {...operations} />
        ))}
      </AnimatedHeaderScreen>
      <CustomButton
        buttonText={button}
        accessibilityLabel={button}
        accessibilityHint={button}
        testID={addButton}
        width="90%"
        height={50}
        onPress={() => openScreen(Navigators.AccountNavigator, ScreenNames.AddCard)}
        style={[styles.addButton, { bottom: bottom + spacing.spaceFive }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  unseen: { height: 0, overflow: 'hidden' },
  content: { paddingBottom: spacing.spaceTwelve },
  addButton: { position: 'absolute' },
});
