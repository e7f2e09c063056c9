import { colors } from '#/foundation/look/colors';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { screenAlertShow } from '#/ui/screenAlert';

const pages = {
  glutenfree: webViewLinks.moreInfoGlutenFree,
  caulicrust: webViewLinks.moreInfoCauliCrust,
};
type GlutenWarningKind = keyof typeof pages;

/** Warns that gluten-free crusts are prepared in a kitchen with gluten. `onConfirm` runs when the customer confirms. */
export function showGlutenFreeWarningAlert(
  onConfirm?: () => void,
  kind: GlutenWarningKind = 'glutenfree',
): void {
  screenAlertShow({
    ...appCopy.menu.glutenFreeWarningAlert,
    alertIconColor: colors.neutral.black900,
    shouldShowTransparentButton: false,
    onRedButtonPress: onConfirm,
    webViewLink: pages[kind],
  });
}
