import { noChoice } from './noChoice';
import { computeNutrition } from '../../menu/computeNutrition';
import { choicesOnCrust } from '../../menu/rules/variantExclusions';
import type { PizzaBuilderState } from '../../model/builderState';
import type { CartItem, CartModifier } from '../../model/cart';
import { SlotKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import type { MenuModifier, PizzaBuilder } from '../../model/menu';

type Selections = Pick<
  PizzaBuilderState,
  'selectedCheese' | 'selectedCrust' | 'selectedSauce' | 'selectedSize' | 'selectedToppings'
>;

/** Reopens a pizza or melt line for editing, with those of its choices that the menu still offers. */
export function transformCartItemToPizzaBuilderState(
  line: CartItem,
  builder: PizzaBuilder,
): PizzaBuilderState & { cartItemId: string } {
  const slot = (...codes: string[]) =>
    line.modifiers?.find((node) => codes.includes(node.id))?.modifiers ?? [];
  const [cheese] = slot(SlotKeys.pizzaCheese, SlotKeys.meltCheese);
  const [sauce] = slot(SlotKeys.pizzaSauce, SlotKeys.meltSauce);
  const toppings = choicesIn(builder.toppings);
  const selectedSize = builder.sizesAndCrusts.find((size) => crustOfVariant(size, line.variantCode)) ?? null;

  const selections: Selections = {
    selectedCheese: (cheese && choicesIn(builder.cheeses).findLast(isInStockAs(cheese, 'weight'))) ?? null,
    selectedCrust: (selectedSize && crustOfVariant(selectedSize, line.variantCode)) ?? null,
    selectedSauce: (sauce && choicesIn(builder.sauces).findLast(isInStockAs(sauce, 'id and weight'))) ?? null,
    selectedSize,
    selectedToppings: slot(SlotKeys.pizzaToppings).flatMap((node) => {
      const topping = toppings.find((choice) => choice.id === node.id);
      return topping && !topping.outOfStock ? [asOnLine(topping, node)] : [];
    }),
  };
  return {
    ...commonState(line, builder, selections),
    ...choicesOnCrust(builder, selections.selectedCrust),
    cartItemId: line.cartItemId,
    isCartLoading: false,
    isPriceLoading: false,
    price: line.price ?? 0,
  };
}

/** For lines read from the legacy service, whose groups go by name. */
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

/** Every choice of a pizza by its id. Weights of one cheese or sauce share an id: the last one stays. */
export function extractModifierIds(builder: PizzaBuilder): Map<string, MenuModifier> {
  const choices = [
    ...choicesIn(builder.cheeses),
    ...choicesIn(builder.sauces),
    ...builder.sizesAndCrusts.flatMap((size) => [size, ...(size.modifiers ?? [])]),
    ...choicesIn(builder.toppings),
  ];
  return new Map(choices.map((choice) => [choice.id, choice]));
}

function commonState(line: CartItem, builder: PizzaBuilder, selections: Selections) {
  const { cheeses, glutenFree, sauces, sizesAndCrusts, toppings } = builder;
  const { selectedCheese, selectedCrust, selectedSauce, selectedSize, selectedToppings } = selections;
  return {
    builder,
    cheeses,
    glutenFree,
    maxToppingsAllowed: selectedCrust?.maxAllowed ?? null,
    nutrition: computeNutrition(selectedSize, selectedCrust, selectedCheese, selectedSauce, selectedToppings),
    quantity: line.quantity ?? 1,
    sauces,
    ...selections,
    sizesAndCrusts,
    specialInstructions: line.specialInstructions ?? '',
    toppings,
    type: ItemTypes.PIZZA,
  };
}

function choicesIn(groups: MenuModifier[]): MenuModifier[] {
  return groups.flatMap((group) => group.modifiers ?? []);
}

function crustOfVariant(size: MenuModifier, variantCode = ''): MenuModifier | undefined {
  return size.modifiers?.find((crust) => crust.variantCode === variantCode);
}

function isInStock(choice: MenuModifier | undefined): choice is MenuModifier {
  return choice !== undefined && !choice.outOfStock;
}

function isInStockAs(node: CartModifier, sameness: 'weight' | 'id and weight') {
  return (choice: MenuModifier) =>
    isInStock(choice) &&
    choice.weightCode === node.weightCode &&
    (sameness === 'weight' || choice.id === node.id);
}

/** Cheese and sauce are told by the weight that the line gives them. */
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

/** Where the topping lies on the line's pizza, and how much of it. */
function asOnLine(topping: MenuModifier, node: CartModifier | undefined): MenuModifier {
  if (!node) return topping;
  const { placement, portion, weightCode } = node;
  return { ...topping, placement, portion, ...(weightCode && { weightCode }) };
}
