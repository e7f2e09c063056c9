/*
 * Tests the bare quantity picker and the footer that joins it to a button for adding to the cart.
 * Both are driven in two ways, by presses on their parts and by screen reader actions on the
 * picker as a whole, and both ways must reach the same callbacks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { testIds } from '#/foundation/texts/testIds';
import { QuantityPicker } from './QuantityPicker';
import { QuantityPickerFooter, type QuantityPickerFooterProps } from './QuantityPickerFooter';

const ids = testIds.menu;
const action = (actionName: string) => ({ nativeEvent: { actionName } });

// The value 1 is already the minimum, yet the decrement must still be reported: the picker leaves
// the limits to its caller.
test('a picker passes on presses and screen reader actions, whatever its value', () => {
  const steps: string[] = [];
  render(
    <QuantityPicker
      value={1}
      incrementQuantity={() => steps.push('+')}
      decrementQuantity={() => steps.push('-')}
    />,
  );
  const picker = screen.getByTestId(testIds.quantityPicker.pickerWrapper);
  expect(picker).toHaveAccessibilityValue({ min: 1, max: 25, now: 1 });
  fireEvent(picker, 'accessibilityAction', action('decrement'));
  fireEvent(picker, 'accessibilityAction', action('increment'));
  // Lets the queries find the plus and minus icons even when they are hidden from screen readers.
  const hidden = { includeHiddenElements: true };
  fireEvent.press(screen.getByTestId(testIds.quantityPicker.minusIcon, hidden));
  fireEvent.press(screen.getByTestId(testIds.quantityPicker.plusIcon, hidden));
  // The first pair comes from the actions, the second from the presses.
  expect(steps).toEqual(['-', '+', '-', '+']);
});

// The number is the total of calls: two picker presses, one button press and two actions make 5,
// while a disabled or loading footer answers none. The price is in cents, shown as given and not
// multiplied by the quantity of 2; a price of 0 is left out.
test.each<[string, Partial<QuantityPickerFooterProps>, number]>([
  ['$25.98 - Add to Cart', { price: 2598 }, 5],
  ['Add to Cart', { price: 0 }, 5],
  ['Add to Deal', { buttonText: 'Add to Deal' }, 5],
  ['Add to Cart', { disabled: true }, 0],
  ['Add to Cart', { loading: true }, 0],
])('a footer shows "%s" with %j and handles %s presses', (title, props, answers) => {
  // One mock stands behind all three callbacks, so the test counts calls without telling them
  // apart.
  const answer = jest.fn();
  render(
    <QuantityPickerFooter quantity={2} addToCart={answer} increment={answer} decrement={answer} {...props} />,
  );
  expect(screen.getByText(title)).toBeTruthy();
  for (const id of [ids.quantityPickerFooterDecrement, ids.quantityPickerFooterIncrement]) {
    fireEvent.press(screen.getByTestId(id, { includeHiddenElements: true }));
  }
  fireEvent.press(screen.getByTestId(ids.quantityPickerFooterButton));
  const picker = screen.getByTestId(ids.quantityPickerFooterView);
  fireEvent(picker, 'accessibilityAction', action('increment'));
  fireEvent(picker, 'accessibilityAction', action('decrement'));
  expect(answer).toHaveBeenCalledTimes(answers);
});
