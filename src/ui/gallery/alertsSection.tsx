/*
 * Lists one button for each set of alert options and hands that set to customAlertShow when the
 * button is pressed. The buttons render no alert themselves: a single CustomAlert is mounted after
 * them and bound to customAlertRef.
 */
import type { GallerySection } from './GallerySection';
import { Button } from '../Button';
import { ButtonType } from '../ButtonType';
import { CustomAlert } from '../CustomAlert';
import { customAlertHide, customAlertRef, customAlertShow, type CustomAlertOptions } from '../customAlert';
import { Specimen } from './Specimen';

const clearCart: CustomAlertOptions = {
  title: 'Change your store?',
  subTitle: 'Some items in your cart may not be available there, and prices may differ.',
  redButtonText: 'Change Store',
  transparentButtonText: 'Keep My Store',
};

/**
 * Each key is both the button's title and its React key. The base is spread first, so that the
 * fields after it win.
 */
const alerts: Record<string, CustomAlertOptions> = {
  'Two Buttons': clearCart,
  'Busy After the Text Button': {
    ...clearCart,
    suppressHideOnTransparentButtonPress: true,
    // The press is told not to hide the alert, so this timer does it after 3 seconds.
    onTransparentButtonPress: () => setTimeout(customAlertHide, 3000),
  },
  'More Details': { ...clearCart, webViewLink: 'https://example.com/' },
  'No Red Button': { ...clearCart, shouldShowRedButton: false },
  'One Button, No Icon': {
    ...clearCart,
    showAlertIcon: false,
    shouldShowTransparentButton: false,
  },
};

export const alertsSection: GallerySection = {
  name: 'Alerts',
  Specimens: () => (
    <>
      <Specimen name="CustomAlert">
        {Object.entries(alerts).map(([title, options]) => (
          <Button
            key={title}
            title={title}
            buttonType={ButtonType.Secondary}
            onPress={() => customAlertShow(options)}
          />
        ))}
      </Specimen>
      <CustomAlert ref={customAlertRef} />
    </>
  ),
};
