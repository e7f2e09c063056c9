/*
 * Measures how long a cart reply takes to transform relative to parsing a generated menu, prints
 * both medians, and sets a failing exit code when the ratio is too high. Parsing has to be timed
 * first, because it also produces the menu that the transform reads.
 */
import { aMenu, aModifier, aProduct, aVariant, aVariantSlot } from '../menu/smallMenu';
import type { KorvuMenu } from '../model/korvuMenu';
import { transformKorvuCartToCart } from './korvuCart';
import { aCartLine, aCartReply, aChosenProduct, aChosenSlot } from './smallCart';

/* Run with tsx. Every cart call waits for this transform, so it may take a hundredth of what parsing the menu takes. */

const codes = Array.from({ length: 30 }, (_, index) => `topping-${index}`);
const prices = { LEFT_REGULAR: 50, RIGHT_REGULAR: 50, WHOLE_EXTRA: 200, WHOLE_REGULAR: 100 };
/**
 * One slot object is shared in memory, but JSON.stringify writes it out for every variant: 60
 * products × 10 variants × 30 toppings.
 */
const slots = [aVariantSlot('slot_pizza_toppings', Object.fromEntries(codes.map((code) => [code, prices])))];
const aLargeProduct = (_: unknown, product: number) =>
  aProduct(
    `product-${product}`,
    [],
    Array.from({ length: 10 }, (__, variant) => aVariant(`${product}-${variant}`, 999, {}, { slots })),
  );
const document = JSON.stringify(
  aMenu({
    modifiers: codes.map((code) => aModifier(code)),
    products: Array.from({ length: 60 }, aLargeProduct),
  }),
);

/**
 * The last product and last variant generated, so a search from the front would have to pass all
 * the others.
 */
const configuredProduct = aChosenProduct('product-59', '59-9', [
  aChosenSlot(
    'slot_pizza_toppings',
    Object.fromEntries(codes.slice(0, 6).map((code) => [code, 'LEFT_EXTRA'])),
  ),
]);
const reply = aCartReply({
  lineItems: Array.from({ length: 5 }, (_, line) => aCartLine(`line-${line}`, { configuredProduct })),
});

const medianOf = (run: () => void) => {
  const times = Array.from({ length: 51 }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  // Of 51 sorted times, index 25 has 25 on either side. The comparator is needed because sort
  // otherwise compares numbers as text.
  return times.sort((a, b) => a - b)[25] ?? 0;
};

let menu: KorvuMenu = aMenu();
const parsing = medianOf(() => {
  menu = JSON.parse(document);
});
const reading = medianOf(() => transformKorvuCartToCart(reply, menu));

const megabytes = (document.length / 1e6).toFixed(1);
process.stdout.write(
  `Menu document of ${megabytes} MB: ${parsing.toFixed(2)} ms. Cart reply: ${reading.toFixed(3)} ms.\n`,
);
// If parsing takes 20 ms, reading may take up to 0.2 ms.
if (reading * 100 > parsing) {
  process.stderr.write('Reading a cart reply takes more than a hundredth of parsing the menu.\n');
  process.exitCode = 1;
}
