/** Compiles only while the browser's side of each facility offers all that the phone's side does. */
type Pair<Phone, Web extends Phone> = [Phone, Web];

export type Pairs = [
  Pair<typeof import('#/platform/analytics'), typeof import('#/platform/analytics.web')>,
  Pair<typeof import('#/platform/appStorage'), typeof import('#/platform/appStorage.web')>,
  Pair<typeof import('#/platform/attribution'), typeof import('#/platform/attribution.web')>,
  Pair<typeof import('#/platform/clipboard'), typeof import('#/platform/clipboard.web')>,
  Pair<typeof import('#/platform/crashReporting'), typeof import('#/platform/crashReporting.web')>,
  Pair<typeof import('#/platform/device'), typeof import('#/platform/device.web')>,
  Pair<typeof import('#/platform/experiments'), typeof import('#/platform/experiments.web')>,
  Pair<typeof import('#/platform/haptics'), typeof import('#/platform/haptics.web')>,
  Pair<typeof import('#/platform/links'), typeof import('#/platform/links.web')>,
  Pair<typeof import('#/platform/map'), typeof import('#/platform/map.web')>,
  Pair<typeof import('#/platform/marketing'), typeof import('#/platform/marketing.web')>,
  Pair<typeof import('#/platform/monitoring'), typeof import('#/platform/monitoring.web')>,
  Pair<typeof import('#/platform/nativeAlert'), typeof import('#/platform/nativeAlert.web')>,
  Pair<typeof import('#/platform/notifications'), typeof import('#/platform/notifications.web')>,
  Pair<typeof import('#/platform/randomUUID'), typeof import('#/platform/randomUUID.web')>,
  Pair<typeof import('#/platform/realUserMonitoring'), typeof import('#/platform/realUserMonitoring.web')>,
  Pair<typeof import('#/platform/secureStore'), typeof import('#/platform/secureStore.web')>,
  Pair<typeof import('#/platform/sessionReplay'), typeof import('#/platform/sessionReplay.web')>,
  Pair<typeof import('#/platform/signInPages'), typeof import('#/platform/signInPages.web')>,
  Pair<typeof import('#/platform/splashScreen'), typeof import('#/platform/splashScreen.web')>,
  Pair<typeof import('#/platform/surveys'), typeof import('#/platform/surveys.web')>,
  Pair<typeof import('#/platform/updates'), typeof import('#/platform/updates.web')>,
  Pair<typeof import('#/platform/webPage'), typeof import('#/platform/webPage.web')>,
];
