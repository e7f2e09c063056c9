import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { useGoBack } from '#/navigation/useGoBack';
import appStateSelectors from '#/state/appStateSelectors';
import { setStatusBarStyle } from '#/state/appStateSlice';
import customerSelectors from '#/state/customerSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CloseButton } from '#/ui/CloseButton';
import { CupGradient } from '#/ui/CupGradient';
import { Typography } from '#/ui/Typography';

/**
 * Shown for links that lead nowhere, and in place of a screen that fails to render. `onReturn` runs when the customer
 * leaves it or comes back to it.
 */
export function FallbackScreen({ onReturn }: { onReturn?: () => void }) {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const { goBack } = useGoBack();
  const isSignedIn = Boolean(useAppSelector(customerSelectors.authTokenSelector));
  const isLocalized = useAppSelector(orderSelectors.isLocalizedSelector);
  const hasCartButton = useAppSelector(appStateSelectors.showCartButtonSelector);
  const isMenu = useRoute().name === ScreenNames.Menu;
  const { title, description, buttonText } = appCopy.fallbackScreen;

  useEffect(() => {
    dispatch(setStatusBarStyle('light'));
  }, [dispatch]);

  const handleReturn = useEffectEvent(() => onReturn?.());
  useEffect(() => navigation.addListener('focus', () => handleReturn()), [navigation]);

  const openLanding = () =>
    openScreen(Navigators.LandingNavigator, isSignedIn ? ScreenNames.Home : ScreenNames.SignIn);

  const openMenu = () => {
    if (isSignedIn && isLocalized) openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
    else openLanding();
  };

  const close = () => {
    const hasScreenBelow = (navigation.getState()?.routes.length ?? 0) > 1;
    if (isSignedIn && isLocalized && hasScreenBelow) goBack();
    else openLanding();
  };

  const leave = (way: () => void) => {
    way();
    // The way out may lead to the very screen that this one replaces.
    if (navigation.isFocused()) onReturn?.();
  };

  return (
    <CupGradient>
      <SafeAreaView style={[styles.content, hasCartButton && styles.aboveCartButton]}>
        <CloseButton onPress={() => leave(close)} testID="CloseButton" label="Close" />
        <View style={styles.message}>
          <Image source={images.BrevaroBox} style={styles.box} />
          <Typography.HeaderOne style={styles.text}>{title}</Typography.HeaderOne>
          <Typography.LargeParagraphSemiBold style={styles.text}>
            {description}
          </Typography.LargeParagraphSemiBold>
        </View>
        <Button
          buttonType={ButtonType.Secondary}
          title={isMenu ? 'Try Again' : buttonText}
          onPress={() => leave(openMenu)}
        />
      </SafeAreaView>
    </CupGradient>
  );
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'space-between',
    paddingTop: spacing.spaceThree,
    paddingHorizontal: spacing.spaceFive,
    paddingBottom: 40,
  },
  aboveCartButton: { paddingBottom: 104 },
  message: { alignItems: 'center' },
  box: { width: 261, height: 237, marginBottom: 8 },
  text: { color: colors.neutralUtility.white, textAlign: 'center' },
});
