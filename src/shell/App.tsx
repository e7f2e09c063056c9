/*
 * Builds the app's frame: monitoring outermost, then gestures, the store, the image cache, the
 * core client, session recording and experiments, with the screens innermost. Until the saved
 * state is restored, the gate shows the splash content, so nothing inside it mounts before then.
 * The overlays are siblings of the navigator and are reached through shared refs, except that the
 * info sheet also reports back when it covers the screens.
 */
import { useState } from 'react';
import { LogBox, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { useBrazeInAppMessaging } from '#/features/marketing/useBrazeInAppMessaging';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { versionString } from '#/foundation/texts/versionString';
import { ExperimentProvider } from '#/platform/experiments';
import { RealUserMonitoring } from '#/platform/realUserMonitoring';
import { buildKeys } from '#/platform/settings';
import { ToastHost } from '#/platform/toast';
import { CustomAlert } from '#/ui/CustomAlert';
import { customAlertRef } from '#/ui/customAlert';
import { CustomToastConfig } from '#/ui/CustomToastConfig';
import { InfoSheet } from '#/ui/InfoSheet';
import { infoSheetRef } from '#/ui/infoSheetRef';
import { SmartStatusBar } from './components/SmartStatusBar';
import { FullStoryProvider } from './FullStoryProvider';
import { ProvideImageCache } from './hooks/imageCache';
import { useAppUpdates } from './hooks/useAppUpdates';
import { useBrazePushNotifications } from './hooks/useBrazePushNotifications';
import { usePhoneState } from './hooks/usePhoneState';
import { RootNavigator } from './navigation/RootNavigator';
import { startAttribution } from './startAttribution';
import { SplashScreenContent } from './startup/SplashScreenContent';
import { CustomClientCoreProvider } from './store/CustomClientCoreProvider';
import { CustomStore, persistor } from './store/store';

LogBox.ignoreAllLogs();
// Begins when this module is first loaded, before any rendering, and nothing waits for it.
void startAttribution();

/**
 * The keys have to cover each value that `buildKeys.ENV` can take, or the deployment would be
 * reported without a name.
 */
const deploymentNames = { development: 'Dev', staging: 'Staging', production: 'Prod' };

const splunkConfiguration = {
  realm: 'us1',
  rumAccessToken: buildKeys.SPLUNK_ACCESS_TOKEN,
  applicationName: 'tollan-app',
  deploymentEnvironment: deploymentNames[buildKeys.ENV],
  debug: false,
  globalAttributes: { 'app.version': versionString },
};

/**
 * The hooks run above the providers rendered here, so they can't get the store, the experiments or
 * the insets from context. They also run while the splash content is still showing.
 */
export function App() {
  useAppUpdates();
  useBrazeInAppMessaging();
  useBrazePushNotifications();
  usePhoneState();

  return (
    <RealUserMonitoring configuration={splunkConfiguration}>
      <GestureHandlerRootView style={styles.fill}>
        <Provider store={CustomStore}>
          <PersistGate persistor={persistor} loading={<SplashScreenContent />}>
            <ProvideImageCache>
              <CustomClientCoreProvider>
                <FullStoryProvider>
                  <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
                    <SafeAreaProvider>
                      <SmartStatusBar />
                      <ScreensAndOverlays />
                    </SafeAreaProvider>
                  </ExperimentProvider>
                </FullStoryProvider>
              </CustomClientCoreProvider>
            </ProvideImageCache>
          </PersistGate>
        </Provider>
      </GestureHandlerRootView>
    </RealUserMonitoring>
  );
}

/**
 * A component of its own, because `useSafeAreaInsets` needs the safe area provider above it.
 */
function ScreensAndOverlays() {
  // Set by the info sheet and read by the navigator, so it lives in their common parent.
  const [isCovered, setIsCovered] = useState(false);
  const { top } = useSafeAreaInsets();
  return (
    <>
      <RootNavigator isCovered={isCovered} />
      <ToastHost config={CustomToastConfig} topOffset={top} />
      <CustomAlert ref={customAlertRef} />
      <InfoSheet ref={infoSheetRef} onCover={setIsCovered} />
    </>
  );
}

/**
 * Without this the gesture root would shrink to its content instead of filling the window.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
