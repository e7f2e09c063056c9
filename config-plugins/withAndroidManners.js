const { withAndroidManifest } = require('expo/config-plugins');

/** Kinds of links that the app asks about before it opens them; the system answers only for kinds that are listed. */
const linkSchemes = ['geo', 'market', 'tel', 'mailto', 'https'];

/** Of the services that receive push messages the system wakes one: it must be the one that shows them. */
const silentReceiver = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService';

module.exports = (config) =>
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
