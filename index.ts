import { registerRootComponent } from 'expo';
import { osType } from '#/foundation/osType';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { setElementDefaults } from '#/platform/elementDefaults';
import { loadFonts } from '#/platform/fonts';
import { startMonitoring } from '#/platform/monitoring';
import { appVersion, buildKeys } from '#/platform/settings';
import { Start } from '#/shell/Start';
import { galleryPage } from '#/ui/gallery/galleryPage';

startMonitoring(osType.isIos() ? buildKeys.NEWRELIC_IOS : buildKeys.NEWRELIC_ANDROID, appVersion);

// The layouts can't follow the phone's own font size. Session replay may record texts and pictures, but nothing that is
// typed.
const text = { allowFontScaling: false, fsClass: FsClasses.unmask };
setElementDefaults({
  Text: text,
  TextInput: { ...text, fsClass: FsClasses.mask },
  Image: { fsClass: FsClasses.unmask },
});

void loadFonts();
registerRootComponent(galleryPage() ?? Start);
