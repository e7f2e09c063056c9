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
import { renderHook } from '@testing-library/react-native';
import { createContext, Fragment, type ReactNode, useContext } from 'react';
import { Provider } from 'react-redux';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { navigationRef } from '#/shell/navigationRef';
import { CustomStore } from '#/shell/store/store';

const Stack = createNavigatorFactory(Pile)();

/** What runs the hook, and the screen that it runs on. */
const HookRunner = createContext<{ runner: ReactNode; screen?: string }>({ runner: null });

/** Runs a hook on the last of the given screens, which lie upon each other in the menu's navigator. */
export function runInMenu<Result>(
  useHook: () => Result,
  screens: { name: ScreenNames; params?: object }[] = [{ name: ScreenNames.Menu }],
) {
  const initialState = { routes: [{ name: Navigators.MenuNavigator, state: { routes: screens } }] };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={CustomStore}>
      <HookRunner value={{ runner: children, screen: screens.at(-1)?.name }}>
        <NavigationContainer ref={navigationRef} initialState={initialState}>
          <Stack.Navigator>
            <Stack.Screen name={Navigators.MenuNavigator} component={Menu} />
            <Stack.Screen name={Navigators.LandingNavigator} component={Landing} />
          </Stack.Navigator>
        </NavigationContainer>
      </HookRunner>
    </Provider>
  );
  return renderHook(useHook, { wrapper }).result;
}

/** The screens that lie upon each other in the navigator that shows, the last one with its parameters. */
export function openScreens() {
  const routes = navigationRef.getRootState()?.routes.at(-1)?.state?.routes ?? [];
  return { names: routes.map(({ name }) => name), params: routes.at(-1)?.params };
}

const Menu = () => <Screens />;
const Landing = () => <Screens />;

function Screens() {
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

/** The app's stacks need gestures, which the test renderer lacks; their rules are those of the router. */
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
