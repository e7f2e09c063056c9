import { describeProduct } from './lineDescription';
import { aChosenProduct, aChosenSlot } from '../smallCart';

const cheese = aChosenSlot('slot_pizza_cheese', { cheese: 'WHOLE_REGULAR' });
const sauce = (weight: string) => aChosenSlot('slot_pizza_sauce', { Marinara: weight });
const toppings = (weights: Record<string, string>) => aChosenSlot('slot_pizza_toppings', weights);

it.each([
  ['no toppings', [cheese, sauce('WHOLE_REGULAR')], 'Regular Cheese, Marinara'],
  [
    'whole toppings only',
    [cheese, sauce('NONE'), toppings({ Onions: 'WHOLE_REGULAR' })],
    'Regular Cheese, None Marinara\nOnions',
  ],
  [
    'a right half only',
    [cheese, sauce('LIGHT_SAUCE'), toppings({ Onions: 'RIGHT_REGULAR' })],
    'Regular Cheese, Light Marinara\nWhole: \nRight: Onions',
  ],
  [
    'no sauce, seasoned',
    [aChosenSlot('slot_pizza_seasoning', { Garlic: 'NONE' }), cheese],
    'Regular Cheese, No Sauce, Garlic',
  ],
  [
    'weights that nobody knows',
    [aChosenSlot('slot_pizza_cheese', { Cheddar: 'X' }), sauce('Y'), toppings({ Onions: 'Z' })],
    'Cheddar, Marinara\nOnions',
  ],
])('describes a pizza with %s', (_case, slots, text) => {
  expect(describeProduct(aChosenProduct('pizza', 'variant', slots), 'PIZZA')).toBe(text);
});
