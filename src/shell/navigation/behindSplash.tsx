import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { ToastHost } from '#/platform/toast';
import { CustomAlert } from '#/ui/CustomAlert';
import { customAlertRef } from '#/ui/customAlert';
import { CustomToastConfig } from '#/ui/CustomToastConfig';
import { InfoSheet } from '#/ui/InfoSheet';
import { infoSheetRef } from '#/ui/infoSheetRef';
import { RootStack } from './rootStack';

/** All that follows the splash screen; each stack loads when it is first opened. */
export const appScreens = (
  <RootStack.Group>
    <RootStack.Screen
      name={Navigators.LandingNavigator}
      getComponent={() => require('./LandingNavigator').LandingNavigator}
    />
    <RootStack.Screen
      name={Navigators.MenuNavigator}
      getComponent={() => require('./MenuNavigator').MenuNavigator}
    />
    <RootStack.Screen
      name={Navigators.AccountNavigator}
      getComponent={() => require('./AccountNavigator').AccountNavigator}
    />
    <RootStack.Screen
      name={ScreenNames.FallbackScreen}
      getComponent={() => require('./FallbackScreen').FallbackScreen}
    />
  </RootStack.Group>
);

/** What any screen can raise above itself. */
export const appOverlays = (
  <>
    <ToastHost config={CustomToastConfig} />
    <CustomAlert ref={customAlertRef} />
    <InfoSheet ref={infoSheetRef} />
  </>
);
