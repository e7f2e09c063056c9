import { CoreConfigActions, fetchCoreConfig, SalesChannel } from 'client-core';
import { type ReactNode, useState } from 'react';
import { osType } from '#/foundation/osType';
import { buildKeys } from '#/platform/settings';
import { CustomStore } from './store';
import { fetchLastStore } from '../startup/fetchLastStore';

const { setProductionEnv, setStagingEnv } = CoreConfigActions;

const environments = {
  development: setStagingEnv,
  staging: setStagingEnv,
  production: setProductionEnv,
};

type Props = {
  children: ReactNode;
  /** Whether to load the core's remote configuration. */
  enableCoreConfig?: boolean;
};

/** Tells the core which services it talks to, and as whom. */
export function CustomClientCoreProvider({ children, enableCoreConfig = true }: Props) {
  // Runs during the first render rather than in an effect, because the effects of child components run earlier and
  // already send requests.
  useState(() => configureCore(enableCoreConfig));
  return children;
}

function configureCore(enableCoreConfig: boolean): void {
  const { dispatch } = CustomStore;
  dispatch(environments[buildKeys.ENV]());
  dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  dispatch(CoreConfigActions.setAuthChannel(osType.isIos() ? 'iOS' : 'Android'));
  dispatch(CoreConfigActions.setClientId(buildKeys.KORVU_CLIENT_ID));
  dispatch(CoreConfigActions.setSalesChannel(osType.isIos() ? SalesChannel.IOS : SalesChannel.ANDROID));
  dispatch(CoreConfigActions.setAxiosTimeout(35_000));
  if (enableCoreConfig) void dispatch(fetchCoreConfig(buildKeys.ENV));
  // Started here because the menu takes longest to load, and the screens haven't been drawn yet.
  fetchLastStore(CustomStore);
}
