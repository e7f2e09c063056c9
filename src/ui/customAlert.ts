import { createRef } from 'react';

export type CustomAlertOptions = {
  title?: string;
  subTitle?: string;
  /** Caption of the main button, inside the card. */
  redButtonText?: string;
  /** Caption of the text button below the card. */
  transparentButtonText?: string;
  onRedButtonPress?: () => void;
  onTransparentButtonPress?: () => void;
  showAlertIcon?: boolean;
  shouldShowRedButton?: boolean;
  shouldShowTransparentButton?: boolean;
  /** The text button leaves the alert open, busy, until `customAlertHide`. */
  suppressHideOnTransparentButtonPress?: boolean;
  alertIconColor?: string;
  /** A page behind the link "More details". */
  webViewLink?: string;
};

export type CustomAlertHandle = { show: (options: CustomAlertOptions) => void; hide: () => void };

/** The app's one alert, empty until it is mounted. */
export const customAlertRef = createRef<CustomAlertHandle>();

/** Replaces the alert's whole content, handlers included, and shows it. */
export function customAlertShow(options: CustomAlertOptions): void {
  customAlertRef.current?.show(options);
}

export function customAlertHide(): void {
  customAlertRef.current?.hide();
}
