const { withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/** The system only says whether a link can be opened if its scheme is listed here. */
const linkSchemes = ['geo', 'market', 'tel', 'mailto', 'https'];

/** The system passes push messages to only one service. This one doesn't show them, so it is removed. */
const silentReceiver = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService';

module.exports = (config) => withNewestLink(withManifest(config));

const withManifest = (config) =>
  withAndroidManifest(config, (result) => {
    const { manifest } = result.modResults;
    manifest.$['xmlns:tools'] = 'http://schemas.android.com/tools';

    manifest.queries = [
      {
        intent: linkSchemes.map((scheme) => ({
          action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
          data: [{ $: { 'android:scheme': scheme } }],
        })),
      },
    ];

    const [application] = manifest.application;
    // The attribution library has rules of its own, which would otherwise conflict and break the build.
    application.$['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules';
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== silentReceiver),
      { $: { 'android:name': silentReceiver, 'tools:node': 'remove' } },
    ];
    return result;
  });

/**
 * When the system restarts the app, or the customer opens it from the list of recent apps, the app gets the link that
 * first opened it, and would apply its promo code again days later. A new link can arrive before anything listens for
 * it, so it is kept for the app to read at its start.
 */
const withNewestLink = (config) =>
  withMainActivity(config, (result) => {
    const { contents } = result.modResults;
    const start = '    super.onCreate(null)\n  }\n';
    if (!contents.includes(start)) throw new Error('The main activity starts in a way that is not known.');
    result.modResults.contents = contents.replace(start, forgetOldLink + start + keepNewLink);
    return result;
  });

const forgetOldLink = `    val isFromRecents = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) intent = android.content.Intent()
`;

const keepNewLink = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
