import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  NavigationContainer,
  type NavigationListBase,
  type ParamListBase,
  type RouteProp,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { render, renderHook } from '@testing-library/react-native';
import { createContext, Fragment, type ReactElement, type ReactNode, useContext } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { CustomStore } from '#/shell/store/store';

export const Stack = createNavigatorFactory(Pile)();

/** The component that runs the hook or shows the element, and the screen that it is on. */
const HookRunner = createContext<{ runner: ReactNode; screen?: string }>({ runner: null });

type OpenScreen = { name: ScreenNames; params?: object };

/** Opens the given screens on top of each other in the menu's navigator, and runs a hook on the last one. */
export const runInMenu = <Result,>(useHook: () => Result, screens?: OpenScreen[]) =>
  renderHook(useHook, { wrapper: menuWith(screens) }).result;

/** The same with an element instead of a hook. */
export const showInMenu = (element: ReactElement, screens?: OpenScreen[]) =>
  render(element, { wrapper: menuWith(screens) });

const phone = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

function menuWith(screens: OpenScreen[] = [{ name: ScreenNames.Menu }]) {
  const initialState = { routes: [{ name: Navigators.MenuNavigator, state: { routes: screens } }] };
  return function MenuAround({ children }: { children: ReactNode }) {
    return (
      <Provider store={CustomStore}>
        <SafeAreaProvider initialMetrics={phone}>
          <HookRunner value={{ runner: children, screen: screens.at(-1)?.name }}>
            <NavigationContainer ref={navigationRef} initialState={initialState}>
              <Stack.Navigator>
                <Stack.Screen name={Navigators.MenuNavigator} component={Menu} />
                <Stack.Screen name={Navigators.LandingNavigator} component={Landing} />
              </Stack.Navigator>
            </NavigationContainer>
          </HookRunner>
        </SafeAreaProvider>
      </Provider>
    );
  };
}

/** The names of the open screens in the current navigator, and the parameters of the last one. */
export function openScreens() {
  const routes = navigationRef.getRootState()?.routes.at(-1)?.state?.routes ?? [];
  return { names: routes.map(({ name }) => name), params: routes.at(-1)?.params };
}

const Menu = () => <Screens />;
const Landing = () => <Screens />;

export function Screens() {
  return (
    <Stack.Navigator>
      {Object.values(ScreenNames).map((name) => (
        <Stack.Screen key={name} name={name} component={Screen} />
      ))}
    </Stack.Navigator>
  );
}

function Screen({ route }: { route: RouteProp<ParamListBase> }) {
  const { runner, screen } = useContext(HookRunner);
  return route.name === screen ? runner : null;
}

type PileProps = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  StackNavigationState<ParamListBase>,
  object,
  Record<string, { data: undefined }>,
  NavigationListBase<ParamListBase>
>;

/**
 * Replaces the app's stack navigator, whose gestures don't work in the test renderer. The navigation rules are the
 * same.
 */
function Pile(props: PileProps) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  return (
    <NavigationContent>
      {state.routes.map(({ key }) => (
        <Fragment key={key}>{descriptors[key]?.render()}</Fragment>
      ))}
    </NavigationContent>
  );
}
