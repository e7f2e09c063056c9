const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Adds the picture `notification_icon`. Android draws only its outline, which of the app's icon would be a blank disc. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (result) => {
      const folder = join(result.modRequest.platformProjectRoot, 'app/src/main/res/drawable');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'notification_icon.xml'), slice);
      return result;
    },
  ]);

/** A slice of pizza: the crust, and below it the cheese with three holes for the pepperoni. */
const slice = `<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="24dp"
    android:height="24dp"
    android:viewportWidth="24"
    android:viewportHeight="24">
  <path
      android:fillColor="#FFFFFF"
      android:pathData="M2,6 C8,2 16,2 22,6 L20.8,8 C15.2,4.6 8.8,4.6 3.2,8 Z" />
  <path
      android:fillColor="#FFFFFF"
      android:fillType="evenOdd"
      android:pathData="M4.4,9.3 C9.2,6.6 14.8,6.6 19.6,9.3 L12,22.5 Z M7.7,10.8 a1.6,1.6 0 1,0 3.2,0 a1.6,1.6 0 1,0 -3.2,0 Z M13,11.6 a1.6,1.6 0 1,0 3.2,0 a1.6,1.6 0 1,0 -3.2,0 Z M10.3,16 a1.6,1.6 0 1,0 3.2,0 a1.6,1.6 0 1,0 -3.2,0 Z" />
</vector>
`;
