import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOptimizelyNotificationListener } from '#/analytics/useOptimizelyNotificationListener';
import { CartButton } from '#/features/cart/button/CartButton';
import { handOverPushPermission } from '#/features/marketing/handOverPushPermission';
import { useInitializeMedallia } from '#/features/marketing/useInitializeMedallia';
import { OrderConfirmationActionSheet } from '#/features/order-status/OrderConfirmationActionSheet';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { followBackButton } from '#/platform/backButton';
import { checkNotificationPermission } from '#/platform/notifications';
import { randomUUID } from '#/platform/randomUUID';
import { trackNavigation } from '#/platform/realUserMonitoring';
import { hiddenWhen, screenReaderPresses } from '#/platform/screenReader';
import appStateSelectors from '#/state/appStateSelectors';
import { setSessionToken } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { fullScreen } from './fullScreen';
import { FloatingBoundary, inBoundary } from './ScreenBoundary';
import { useNavigationScreenViewAnalytics } from './useNavigationScreenViewAnalytics';
import { FullScreenLoadingOverlay } from '../components/FullScreenLoadingOverlay';
import { useImageCache } from '../hooks/imageCache';
import { linkingConfig } from '../links/linkingConfig';
import { openAppLink } from '../links/openAppLink';
import { AnimatedSplashScreen } from '../startup/AnimatedSplashScreen';
import { preloadAssetsAndDismissSplash } from '../startup/preloadAssetsAndDismissSplash';

const Stack = createStackNavigator();

/** The navigation container with the root stack, and the components that float above every screen. */
export function RootNavigator({ isCovered = false }: { isCovered?: boolean }) {
  const dispatch = useCustomDispatch();
  const deepLinkLoading = useAppSelector(appStateSelectors.deepLinkLoadingSelector);
  const isBehindOrder = useAppSelector(appStateSelectors.isOrderCoveringScreensSelector);
  const { addImageFromUrl } = useImageCache();
  const { onNavigationStateChange, onReady } = useNavigationScreenViewAnalytics(navigationRef);
  useInitializeMedallia();
  useOptimizelyNotificationListener();

  useEffect(() => {
    dispatch(setSessionToken(randomUUID()));
    void handOverNotifications();
  }, [dispatch]);

  // Links are opened here rather than by the container, which would stack a second copy of a screen that is already
  // open, and would treat browsers differently from phones.
  useEffect(() => {
    void linkingConfig.getInitialURL().then((link) => link && openAppLink(link));
    return linkingConfig.subscribe(openAppLink);
  }, []);

  const onNavigationContainerReady = async () => {
    trackNavigation(navigationRef);
    followBackButton(navigationRef);
    await preloadAssetsAndDismissSplash(addImageFromUrl);
    onReady();
  };

  return (
    <View style={styles.fill} {...hiddenWhen(isCovered)} {...screenReaderPresses}>
      <NavigationContainer
        ref={navigationRef}
        onReady={() => void onNavigationContainerReady()}
        onStateChange={() => onNavigationStateChange()}
        documentTitle={{ enabled: false }}
      >
        <View style={styles.fill} {...hiddenWhen(isBehindOrder)}>
          <Stack.Navigator
            initialRouteName={ScreenNames.SplashScreen}
            screenOptions={fullScreen}
            screenLayout={inBoundary}
          >
            <Stack.Group>
              <Stack.Screen name={ScreenNames.SplashScreen} component={AnimatedSplashScreen} />
              <Stack.Screen
                name={Navigators.LandingNavigator}
                getComponent={() => require('./LandingNavigator').LandingNavigator}
              />
              <Stack.Screen
                name={Navigators.MenuNavigator}
                getComponent={() => require('./MenuNavigator').MenuNavigator}
              />
              <Stack.Screen
                name={Navigators.AccountNavigator}
                getComponent={() => require('./AccountNavigator').AccountNavigator}
              />
              <Stack.Screen
                name={ScreenNames.FallbackScreen}
                getComponent={() => require('./FallbackScreen').FallbackScreen}
              />
            </Stack.Group>
            <Stack.Group screenOptions={{ presentation: 'modal' }}>
              <Stack.Screen
                name={ScreenNames.FullScreenForceUpdateModal}
                getComponent={() =>
                  require('../startup/FullscreenForceUpdateModal').FullscreenForceUpdateModal
                }
              />
            </Stack.Group>
          </Stack.Navigator>
          {deepLinkLoading && <FullScreenLoadingOverlay />}
          <View style={styles.floating}>
            <FloatingBoundary name="CartButton">
              <CartButton />
            </FloatingBoundary>
          </View>
        </View>
        <FloatingBoundary name="OrderConfirmationActionSheet">
          <OrderConfirmationActionSheet />
        </FloatingBoundary>
      </NavigationContainer>
    </View>
  );
}

async function handOverNotifications(): Promise<void> {
  try {
    handOverPushPermission(await checkNotificationPermission(), 'RootNavigator');
  } catch (error) {
    recordAppError({ file: 'RootNavigator', location: 'android Permissions Check', message: error });
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  // The cart button waits below the bottom edge, and a browser would scroll to it, for example while the customer
  // types. With `overflow`, only this box could still scroll, and with `column-reverse` not even that.
  floating: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'column-reverse',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
});
