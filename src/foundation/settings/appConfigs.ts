import { buildKeys } from '#/platform/settings';

/** Start-up settings of the attribution and the experiment service. */
export const appConfigs = {
  appsFlyerConfig: {
    isDebug: false,
    appId: buildKeys.APP_ID_ANDROID,
    devKey: buildKeys.APPS_FLYER_DEV_KEY,
    onInstallConversionDataListener: true,
    onDeepLinkListener: true,
    /** Seconds. */
    timeToWaitForATTUserAuthorization: 10,
  },
  optimizelyConfig: {
    sdkKey: buildKeys.OPTIMIZELY_SDK_KEY,
    eventBatchSize: 10,
    /** Milliseconds. */
    eventFlushInterval: 1000,
    environmentKey: buildKeys.OPTIMIZELY_ENVIRONMENT_KEY,
  },
};
