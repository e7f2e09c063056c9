/*
 * Describes the user and the session to analytics, then hands one event to three services in turn.
 * Each analytics call is awaited, so the event is logged after its context is set. If one of them
 * fails, the later steps don't run and the caller's promise rejects.
 */
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import type { AnalyticsParameters } from '#/platform/analytics';
import * as analytics from '#/platform/analytics';
import { device } from '#/platform/device';
import { quietly } from '#/platform/quietly';
import * as sessionReplay from '#/platform/sessionReplay';
import type { RootState } from '#/state/rootState';
import { AppId, FirebaseEventMap, LoginStatus, VellRewardsMember } from './analyticsTerms';

/** Sends one event to analytics, session replay and the experiment service, in this order. */
export async function sendEvent(
  getState: () => RootState,
  name: string,
  parameters?: AnalyticsParameters,
  replayParameters = parameters,
): Promise<void> {
  await analytics.setUserProperties(userProperties);
  // The state is read after the first wait, so the session is described as it is then, not as it
  // was at the call.
  await analytics.setDefaultEventParameters(sessionParameters(getState()));
  await analytics.logEvent(name, parameters);
  // Names without an entry in the map are kept as they are.
  sessionReplay.recordEvent(FirebaseEventMap[name] ?? name, replayParameters);
  await quietly(() => getOptimizelyInstance.track(name, optimizelyUser.id, undefined, parameters));
}

const userProperties = {
  session_type: AppId.Solvane,
  device: `${device.brand} ${device.model}`,
  operating_system: `${device.osName} ${device.osVersion}`,
  version: device.versionName,
};

function sessionParameters({ appState, customer, order }: RootState): AnalyticsParameters {
  return {
    session_type: AppId.Solvane,
    occasion: appState.occasion,
    vell_rewards_member: customer.isGuest ? VellRewardsMember.No : VellRewardsMember.Yes,
    login_status: customer.isGuest ? LoginStatus.Guest : LoginStatus.LoggedIn,
    localized: Boolean(order.cartId),
    store_id: order.store?.storeId,
  };
}
