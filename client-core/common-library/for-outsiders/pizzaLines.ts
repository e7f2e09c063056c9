import type { PizzaBuilderState } from '../model/builderState';
import type { CartItem, CartModifier } from '../model/cart';
import { SlotKeys } from '../model/codeMaps';
import { ItemTypes } from '../model/domainEnums';
import type { MenuModifier, PizzaBuilder } from '../model/menu';
import { asOnLine, choicesIn, commonState, crustOfVariant } from '../ordering/lines/cartItemToPizza';
import { noChoice } from '../ordering/lines/noChoice';

/* Other ways to read a pizza line. The builder itself uses `transformCartItemToPizzaBuilderState`. */

/** For lines of the legacy service, which identifies groups by name. */
export function transformCartItemToPizzaBuilder(
  line: CartItem,
  builder: PizzaBuilder,
): Omit<PizzaBuilderState, 'isCartLoading' | 'isPriceLoading'> {
  const known = extractModifierIds(builder);
  const nodes = line.modifiers ?? [];
  const groups = new Map(
    nodes.map((node) => [
      node.type === ItemTypes.SIZE ? 'sizesAndCrusts' : node.name.toLowerCase(),
      [known.get(node.id), ...childChoices(node, known)].filter(isInStock),
    ]),
  );
  const group = (key: string) => groups.get(key) ?? [];
  const lineNodes = nodesById(nodes);

  return {
    ...commonState(line, builder, {
      selectedCheese: group('cheeses')[0] ?? null,
      selectedCrust: group('sizesAndCrusts').find((choice) => choice.type === ItemTypes.MODIFIER) ?? null,
      selectedSauce: group('sauces')[0] ?? null,
      selectedSize: group('sizesAndCrusts').find((choice) => choice.type === ItemTypes.SIZE) ?? null,
      selectedToppings: [...group('meats'), ...group('veggies')].map((topping) =>
        asOnLine(topping, lineNodes.get(topping.id)),
      ),
    }),
    price: builder.price,
  };
}

/** For pizza lines of the commerce platform. */
export function transformKorvuCartItemToPizzaBuilder(
  line: CartItem,
  builder: PizzaBuilder,
): Omit<PizzaBuilderState, 'price'> & { price?: number } {
  const known = extractModifierIds(builder);
  const nodes = line.modifiers ?? [];
  const slots = new Map(
    nodes.map((node) => [
      node.id,
      [weightedChoice(node, builder) ?? known.get(node.id), ...childChoices(node, known)],
    ]),
  );
  const firstInStock = (code: string) => slots.get(code)?.find(isInStock) ?? null;
  const lineNodes = nodesById(nodes);
  const size = builder.sizesAndCrusts.findLast((choice) => crustOfVariant(choice, line.variantCode));

  return {
    ...commonState(line, builder, {
      selectedCheese: firstInStock(SlotKeys.pizzaCheese),
      selectedCrust: (size && crustOfVariant(size, line.variantCode)) ?? noChoice,
      selectedSauce: firstInStock(SlotKeys.pizzaSauce),
      selectedSize: size ?? noChoice,
      selectedToppings: (slots.get(SlotKeys.pizzaToppings) ?? []).flatMap((topping) =>
        topping ? [asOnLine(topping, lineNodes.get(topping.id))] : [],
      ),
    }),
    isCartLoading: false,
    isPriceLoading: false,
    price: line.price,
  };
}

/** Every choice of a pizza by its id. The weights of a cheese or sauce can share an id; the last one wins. */
export function extractModifierIds(builder: PizzaBuilder): Map<string, MenuModifier> {
  const choices = [
    ...choicesIn(builder.cheeses),
    ...choicesIn(builder.sauces),
    ...builder.sizesAndCrusts.flatMap((size) => [size, ...(size.modifiers ?? [])]),
    ...choicesIn(builder.toppings),
  ];
  return new Map(choices.map((choice) => [choice.id, choice]));
}

function isInStock(choice: MenuModifier | undefined): choice is MenuModifier {
  return choice !== undefined && !choice.outOfStock;
}

/** Finds the cheese or sauce that has the same weight as the line. */
function weightedChoice(slot: CartModifier, builder: PizzaBuilder): MenuModifier | undefined {
  const chosen = slot.modifiers[0];
  if (!chosen) return undefined;
  const hasWeight = (choice: MenuModifier) => choice.weightCode === chosen.weightCode;
  if (slot.id === SlotKeys.pizzaCheese) return choicesIn(builder.cheeses).find(hasWeight);
  if (slot.id !== SlotKeys.pizzaSauce) return undefined;
  return choicesIn(builder.sauces).find((choice) => choice.id === chosen.id && hasWeight(choice));
}

function childChoices(node: CartModifier, known: Map<string, MenuModifier>): MenuModifier[] {
  return node.modifiers.flatMap((child) => {
    const choice = known.get(child.id);
    return choice ? [choice] : child.modifiers.flatMap((grandchild) => known.get(grandchild.id) ?? []);
  });
}

function nodesById(nodes: CartModifier[]): Map<string, CartModifier> {
  const all = (list: CartModifier[]): CartModifier[] =>
    list.flatMap((node) => [node, ...all(node.modifiers)]);
  return new Map(all(nodes).map((node) => [node.id, node]));
}
