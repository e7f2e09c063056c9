import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FullBackground } from '#/features/account/FullBackground';
import { SignInOrJoinVellRewardsButton } from '#/features/account/SignInOrJoinVellRewardsButton';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useStatusBar } from '#/navigation/useStatusBar';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Spacer } from '#/ui/Spacer';
import { LocalizationBottomSheet } from './LocalizationBottomSheet';
import { useKeepOccasionOfOrder } from './useKeepOccasionOfOrder';

/** Where an order begins: the customer chooses carryout or delivery, and a store. */
export function HomeScreen() {
  useStatusBar({ mode: 'light' });
  useKeepOccasionOfOrder();
  const { top } = useSafeAreaInsets();
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  return (
    <View style={styles.screen}>
      <FullBackground testID={testIds.homeScreen.backgroundImage}>
        <View style={[styles.column, { top: top + 35 }]}>
          {isGuest && (
            <>
              <SignInOrJoinVellRewardsButton
                onPress={() => openScreen(Navigators.LandingNavigator, ScreenNames.SignIn)}
                testID={testIds.homeScreen.signInOrJoinVellRewardsButton}
                accessibilityLabel={labels.homeScreen.SignInOrJoinVellRewardsButton}
                accessibilityHint={hints.homeScreen.SignInOrJoinVellRewardsButton}
              />
              <Spacer height={64} />
            </>
          )}
        </View>
      </FullBackground>
      <LocalizationBottomSheet />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { position: 'absolute', width: '100%' },
});
