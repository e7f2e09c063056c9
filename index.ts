import { registerRootComponent } from 'expo';
import { loadFonts } from '#/platform/fonts';
import { App } from '#/shell/App';
import { galleryPage } from '#/ui/gallery/galleryPage';

void loadFonts();
registerRootComponent(galleryPage() ?? App);
