import { customAlertHide, customAlertShow } from '#/ui/customAlert';

/* What the customer is told of an order whose answer never came. */

/** Whether an alert waits for what is found out in the meantime. */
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

/** Nobody looks for it once its customer has signed out, or a guest has signed in. */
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
