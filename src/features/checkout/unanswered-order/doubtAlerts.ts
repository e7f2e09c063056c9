import { appCopy } from '#/foundation/texts/copy';
import { showToast } from '#/platform/toast';
import { type CustomAlertOptions, customAlertShow } from '#/ui/customAlert';

/* What the customer reads about an order whose answer was lost. */

export function tellOfDoubt(): void {
  show({
    title: 'Did your order go through?',
    subTitle:
      'The connection broke before the store answered. We’ll keep checking, and let you know as soon as we find out.',
  });
}

export function askToOrderAgain(orderAgain: () => void): void {
  show({
    title: 'Your last order may still go through',
    subTitle: 'We’re still checking whether the store has it. If you order again now, you may get both.',
    redButtonText: 'Wait',
    shouldShowTransparentButton: true,
    transparentButtonText: 'Order Again',
    onTransparentButtonPress: orderAgain,
  });
}

/** Two orders have arrived if the customer has placed another one in the meantime. */
export function tellOfArrival(areTwo = false): void {
  closeLatest();
  if (areTwo) {
    return showToast({
      type: 'infoToast',
      text1: 'Your first order went through too',
      text2: 'Please call the store if you don’t want it any more.',
      visibilityTime: 8000,
    });
  }
  const text1 = appCopy.checkout.payInStore.successToast1;
  showToast({ type: 'successToast', text1, text2: 'The store has your order.' });
}

export function tellOfMissingOrder(): void {
  show({
    title: 'Your order didn’t go through',
    subTitle: 'The store doesn’t have it. Please place it again.',
  });
}

/** For an order that can no longer be looked up. */
export function tellOfLostSight(): void {
  show({
    title: 'Did your order go through?',
    subTitle:
      'We can’t follow it any longer. If the store has it, you’ll get an email. Please check there before you order again.',
  });
}

let closeLatest = () => {};

function show(alert: CustomAlertOptions): void {
  closeLatest = customAlertShow({ redButtonText: 'OK', shouldShowTransparentButton: false, ...alert });
}
