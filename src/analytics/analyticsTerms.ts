/** Values of the parameters that describe a session in analytics events. */
export const AppId = { Solvane: 'solvane' } as const;
export const VellRewardsMember = { Yes: 'true', No: 'false' } as const;
export const LoginStatus = { Guest: 'guest', LoggedIn: 'registered - logged in' } as const;

/** The search term of a customer who is looked up by position. */
export const AnalyticsData = { GPS: 'GPS' } as const;

/** Events that session replay shows under a name of their own. */
export const FirebaseEventMap: Partial<Record<string, string>> = {
  order_submitted: 'Order Submitted',
  order_failed: 'Order Failed',
  purchase: 'Order Completed',
};
