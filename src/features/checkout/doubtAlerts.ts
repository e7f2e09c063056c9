import { customAlertHide, customAlertShow } from '#/ui/customAlert';

/* The alerts about an order that the service never answered. */

/** Whether an alert is open that should close once the order's fate is known. */
let isOpen = false;

export function tellOfDoubt(): void {
  isOpen = true;
  customAlertShow({
    title: 'Did your order go through?',
    subTitle:
      'The connection broke before the store answered. We’ll keep checking, and let you know as soon as we find out.',
    redButtonText: 'OK',
    onRedButtonPress: close,
    shouldShowTransparentButton: false,
  });
}

export function askToOrderAgain(orderAgain: () => void): void {
  isOpen = true;
  customAlertShow({
    title: 'Your last order may still go through',
    subTitle: 'We’re still checking whether the store has it. If you order again now, you may get both.',
    redButtonText: 'Wait',
    onRedButtonPress: close,
    transparentButtonText: 'Order Again',
    onTransparentButtonPress: () => {
      close();
      orderAgain();
    },
  });
}

/** For an order that can no longer be looked up, because its customer signed out or a guest signed in. */
export function tellOfLostSight(): void {
  customAlertShow({
    title: 'Did your order go through?',
    subTitle:
      'We can’t follow it any longer. If the store has it, you’ll get an email. Please check there before you order again.',
    redButtonText: 'OK',
    shouldShowTransparentButton: false,
  });
}

export function tellOfMissingOrder(): void {
  close();
  customAlertShow({
    title: 'Your order didn’t go through',
    subTitle: 'The store doesn’t have it. Please place it again.',
    redButtonText: 'OK',
    shouldShowTransparentButton: false,
  });
}

export function endDoubtAlert(): void {
  if (isOpen) customAlertHide();
  close();
}

function close(): void {
  isOpen = false;
}
