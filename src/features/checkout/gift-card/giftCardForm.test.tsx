import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import type { GiftCardFormWarning } from '#/features/payments/gift-card-fields/GiftCardWarning';
import { testIds } from '#/foundation/texts/testIds';
import { INITIAL_CHECKOUT_STATE } from '../checkoutStateSlice';
import { GiftCardForm } from './GiftCardForm';
import { showInMenu } from '../../../../tests/support/runInMenu';

const { inputCardNumber, inputPin, applyButton } = testIds.checkout.giftCard;
const apply = jest.fn();
const lowBalance = { title: 'INSUFFICIENT FUNDS', body: 'Please choose another form of payment' };

function Form({ startWith = null }: { startWith?: GiftCardFormWarning | null }) {
  const [warning, setWarning] = useState(startWith);
  return (
    <GiftCardForm
      checkBvGiftCardBalance={apply}
      checkBvGiftCardBalanceLoading={false}
      appliedGiftCard={INITIAL_CHECKOUT_STATE.giftCard}
      giftCardFormWarning={warning}
      setGiftCardFormWarning={setWarning}
    />
  );
}

const typeNumber = (text: string) => fireEvent.changeText(screen.getByTestId(inputCardNumber), text);
const press = () => fireEvent.press(screen.getByTestId(applyButton));

test('a gift card can be applied once its number and PIN are complete', async () => {
  showInMenu(<Form />);
  typeNumber('12345678901');
  press();
  expect(await screen.findByText('Please enter card number')).toBeVisible();
  expect(screen.getByText('Invalid')).toBeVisible();

  typeNumber('1234-5678 9012');
  fireEvent.changeText(screen.getByTestId(inputPin), '0042');
  await waitFor(() => expect(screen.queryByText('Invalid')).not.toBeOnTheScreen());
  expect(screen.getByTestId(inputCardNumber)).toHaveProp('value', '1234 5678 9012');
  expect(apply).not.toHaveBeenCalled();
  press();
  await waitFor(() => expect(apply).toHaveBeenCalledWith({ number: '123456789012', pin: '0042' }));
});

test('a warning appears while the number belongs to a card for the credit card form', () => {
  showInMenu(<Form startWith={lowBalance} />);
  typeNumber('1');
  expect(screen.getByText(lowBalance.title)).toBeVisible();
  typeNumber('4436 13');
  expect(screen.getByText('INCORRECT CARD TYPE')).toBeVisible();
  typeNumber('4436 1');
  expect(screen.queryByTestId(testIds.checkout.giftCard.giftCardWarning.container)).not.toBeOnTheScreen();
});
