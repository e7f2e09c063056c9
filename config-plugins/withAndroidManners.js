const { withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/** Kinds of links that the app asks about before it opens them; the system answers only for kinds that are listed. */
const linkSchemes = ['geo', 'market', 'tel', 'mailto', 'https'];

/** Of the services that receive push messages the system wakes one: it must be the one that shows them. */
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
    // The attribution kit brings rules of its own, and two sets stop the build.
    application.$['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules';
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== silentReceiver),
      { $: { 'android:name': silentReceiver, 'tools:node': 'remove' } },
    ];
    return result;
  });

/**
 * The system hands over the link that once opened the app whenever it brings the app back after ending it, or opens it from
 * the list of recent ones: its promo code would be applied anew, days later. A new link that brings the app back comes
 * before anything listens, so it becomes the one that the app asks for at its start.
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
