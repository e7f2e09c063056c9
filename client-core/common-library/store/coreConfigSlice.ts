import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fetchCoreConfig } from './fetchCoreConfig';
import { defaultMenuHubConfig, type MenuHubConfig } from './menuHubConfig';
import type { SalesChannel } from '../model/cartEnums';
import { Environments, type AuthChannel, type EnvironmentName } from '../network/environments';

export type CoreConfigState = {
  authChannel: AuthChannel;
  /** Milliseconds. */
  axiosTimeout: number;
  clientId: string;
  consolidatedGqlEnvironment: string;
  conversationId: string;
  /** Writes every outgoing request to the console. */
  debugMode: boolean;
  /** Whether the legacy menu hub uses `menuConfig`. */
  enableCoreConfig: boolean;
  /** Shows content that is hidden from the public. */
  isPreviewMode: boolean;
  /** Chooses the commerce platform over the legacy ordering service. */
  isKorvuEcomm: boolean;
  menuConfig: MenuHubConfig;
  payUrl: string;
  bvdApiEnvironment: EnvironmentName;
  /** The server environment of the legacy cart. */
  xServerEnv: string;
  salesChannel?: SalesChannel;
  xOriginatingAppId?: string;
};

const defaultServerEnvironment = 'live-va';

const initialState = (): CoreConfigState => ({
  authChannel: 'Brevaro',
  axiosTimeout: 10000,
  clientId: 'bv_us_web',
  consolidatedGqlEnvironment: 'prod',
  conversationId: '',
  debugMode: false,
  enableCoreConfig: true,
  isPreviewMode: false,
  isKorvuEcomm: false,
  menuConfig: defaultMenuHubConfig,
  payUrl: Environments.staging.payUrl,
  bvdApiEnvironment: 'staging',
  xServerEnv: defaultServerEnvironment,
});

export const coreConfigSlice = createSlice({
  name: 'coreConfig',
  initialState,
  reducers: {
    setAuthChannel: setter('authChannel'),
    setAxiosTimeout: setter('axiosTimeout'),
    setClientId: setter('clientId'),
    setDebugMode: setter('debugMode'),
    setEnableCoreConfig: setter('enableCoreConfig'),
    setIsPreviewMode: setter('isPreviewMode'),
    setIsKorvuEcomm: setter('isKorvuEcomm'),
    setMenuHubConfig: setter('menuConfig'),
    setSalesChannel: setter('salesChannel'),
    setXOriginatingAppId: setter('xOriginatingAppId'),
    setXServerEnv: setter('xServerEnv'),
    setDevelopmentEnv: environmentSetter('development'),
    setStagingEnv: environmentSetter('staging', defaultServerEnvironment),
    setProductionEnv: environmentSetter('production'),
    setProxyStagingEnv: environmentSetter('proxyStaging', defaultServerEnvironment),
    setProxyProductionEnv: environmentSetter('proxyProduction', defaultServerEnvironment),
    setState: (state, { payload }: PayloadAction<Partial<CoreConfigState>>) => ({ ...state, ...payload }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchCoreConfig.fulfilled, (state, { payload }) => ({ ...state, menuConfig: payload }))
      .addCase(fetchCoreConfig.rejected, (state) => ({ ...state, menuConfig: defaultMenuHubConfig })),
});

const { setState: _setState, ...publicActions } = coreConfigSlice.actions;
export const CoreConfigActions = publicActions;
export const { reducer: CoreConfigReducer } = coreConfigSlice;

function setter<Field extends keyof CoreConfigState>(field: Field) {
  return (state: CoreConfigState, { payload }: PayloadAction<NonNullable<CoreConfigState[Field]>>) => ({
    ...state,
    [field]: payload,
  });
}

function environmentSetter(name: EnvironmentName, xServerEnv?: string) {
  return (state: CoreConfigState): CoreConfigState => ({
    ...state,
    bvdApiEnvironment: name,
    payUrl: Environments[name].payUrl,
    xServerEnv: xServerEnv ?? state.xServerEnv,
  });
}
