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
  // While rendering for the first time, not in an effect: children send their first requests in effects of their own,
  // which run earlier.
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
  // The menu takes longest of all that a start waits for, and the screens are still to be drawn.
  fetchLastStore(CustomStore);
}
