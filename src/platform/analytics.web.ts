import type * as phone from '#/platform/analytics';
import { recorder } from '#/platform/browser/recorded';

const told = recorder<typeof phone>('analytics');

export const setUserProperties = told('setUserProperties', async () => {});
export const setDefaultEventParameters = told('setDefaultEventParameters', async () => {});
export const logEvent = told('logEvent', async () => {});
export const logCampaign = told('logCampaign', async () => {});
