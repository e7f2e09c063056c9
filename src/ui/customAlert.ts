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
  /** Pressing the text button shows a spinner and keeps the alert open until `customAlertHide` is called. */
  suppressHideOnTransparentButtonPress?: boolean;
  alertIconColor?: string;
  /** The address that the link "More details" opens. */
  webViewLink?: string;
};

export type CustomAlertHandle = {
  show: (options: CustomAlertOptions) => void;
  /** Closes the alert, or only the one with these options. */
  hide: (only?: CustomAlertOptions) => void;
};

/** The app's only alert. Null until it is mounted. */
export const customAlertRef = createRef<CustomAlertHandle>();

/**
 * Shows the alert. Its previous content and handlers are replaced completely. Returns a function that closes it, unless
 * its content has been replaced in turn.
 */
export function customAlertShow(options: CustomAlertOptions): () => void {
  customAlertRef.current?.show(options);
  return () => customAlertRef.current?.hide(options);
}

export function customAlertHide(): void {
  customAlertRef.current?.hide();
}
