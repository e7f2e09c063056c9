import * as Analytics from '@react-native-firebase/analytics';
import { quietly } from '#/platform/quietly';

export type AnalyticsParameters = Record<string, unknown>;

type Campaign = {
  source: string;
  medium: string;
  campaign: string;
  content?: string;
  term?: string;
  aclid?: string;
};

export const setUserProperties = (properties: Record<string, string | null>): Promise<void> =>
  quietly(() => Analytics.setUserProperties(Analytics.getAnalytics(), properties));

/** Sets parameters that are added to every later event. */
export const setDefaultEventParameters = (parameters: AnalyticsParameters): Promise<void> =>
  quietly(() => Analytics.setDefaultEventParameters(Analytics.getAnalytics(), parameters));

export const logEvent = (name: string, parameters?: AnalyticsParameters): Promise<void> =>
  quietly(() => Analytics.logEvent(Analytics.getAnalytics(), name, parameters));

export const logCampaign = (campaign: Campaign): Promise<void> =>
  quietly(() => Analytics.logCampaignDetails(Analytics.getAnalytics(), campaign));
