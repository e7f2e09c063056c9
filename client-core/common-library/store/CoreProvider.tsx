import { useLayoutEffect, useState, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { CoreConfigActions } from './coreConfigSlice';
import { fetchCoreConfig } from './fetchCoreConfig';
import { ReduxStore } from './reduxStore';
import type { SalesChannel } from '../model/cartEnums';
import type { AuthChannel, EnvironmentName } from '../network/environments';

type SetUp = {
  authChannel: AuthChannel;
  debugMode?: boolean;
  enableCoreConfig?: boolean;
  env: EnvironmentName;
  isKorvuEcomm?: boolean;
  salesChannel: SalesChannel;
};

/** Sets up the core's own store, for a host without one. Later changes to the props have no effect. */
export function CoreProvider({ children, ...setUp }: SetUp & { children?: ReactNode }) {
  const [firstSetUp] = useState(setUp);
  // Runs before the children's own effects, which may start requests.
  useLayoutEffect(() => configure(firstSetUp), [firstSetUp]);
  return <Provider store={ReduxStore}>{children}</Provider>;
}

const environmentActions = {
  // Development builds use staging's services.
  development: CoreConfigActions.setStagingEnv,
  staging: CoreConfigActions.setStagingEnv,
  production: CoreConfigActions.setProductionEnv,
  proxyStaging: CoreConfigActions.setProxyStagingEnv,
  proxyProduction: CoreConfigActions.setProxyProductionEnv,
};

function configure({
  authChannel,
  debugMode,
  enableCoreConfig = true,
  env,
  isKorvuEcomm = false,
  salesChannel,
}: SetUp) {
  const { dispatch } = ReduxStore;
  dispatch(environmentActions[env]());
  dispatch(CoreConfigActions.setAuthChannel(authChannel));
  dispatch(CoreConfigActions.setSalesChannel(salesChannel));
  dispatch(CoreConfigActions.setEnableCoreConfig(enableCoreConfig));
  dispatch(CoreConfigActions.setIsKorvuEcomm(isKorvuEcomm));
  if (enableCoreConfig) dispatch(fetchCoreConfig(env));
  if (debugMode) dispatch(CoreConfigActions.setDebugMode(true));
}
