import { colors } from '#/foundation/look/colors';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { customAlertShow } from '#/ui/customAlert';

const pages = {
  glutenfree: webViewLinks.moreInfoGlutenFree,
  caulicrust: webViewLinks.moreInfoCauliCrust,
};
type GlutenWarningKind = keyof typeof pages;

/** Warns that a crust without gluten comes from a kitchen with it; `onConfirm` runs when the customer has read it. */
export function showGlutenFreeWarningAlert(
  onConfirm?: () => void,
  kind: GlutenWarningKind = 'glutenfree',
): void {
  customAlertShow({
    ...appCopy.menu.glutenFreeWarningAlert,
    alertIconColor: colors.neutral.black900,
    shouldShowTransparentButton: false,
    onRedButtonPress: onConfirm,
    webViewLink: pages[kind],
  });
}
