/*
 * Sorts the option groups of a finished pizza or melt product into the named lists that the pizza
 * builder works with. Groups are recognized by id, and those with an unknown id are left out. A
 * list whose group is missing stays empty, and missing product fields get neutral defaults.
 */
import { OptionKeys, SlotKeys } from '../../model/codeMaps';
import { EmptyRules, ItemTypes } from '../../model/domainEnums';
import type { MenuProduct, PizzaBuilder } from '../../model/menu';

export function transformKorvuPizzaProductToPizzaBuilder(product: MenuProduct): PizzaBuilder {
  const isMelt = product.options.some(({ id }) => id === OptionKeys.meltCrust || id === OptionKeys.meltSize);
  const builder: PizzaBuilder = {
    availability: product.availability ?? [],
    cheeses: [],
    description: product.description ?? '',
    finishers: [],
    glutenFree: product.glutenFree ?? false,
    id: product.id,
    internalName: '',
    name: product.name,
    preferences: [],
    price: product.price ?? 0,
    rules: EmptyRules,
    sauces: [],
    sizesAndCrusts: [],
    toppings: [],
    type: isMelt ? ItemTypes.MELT : ItemTypes.PIZZA,
  };
  // If two groups fit the same list, the later one replaces the earlier. Toppings are the
  // exception, because their groups add up.
  for (const group of product.options) {
    const choices = group.modifiers ?? [];
    switch (group.id.toLowerCase()) {
      case OptionKeys.pizzaSize:
      case OptionKeys.meltSize:
        builder.sizesAndCrusts = choices;
        break;
      case SlotKeys.pizzaCheese:
      case SlotKeys.meltCheese:
        builder.cheeses = choices;
        break;
      case SlotKeys.pizzaSauce:
      case SlotKeys.meltSauce:
        builder.sauces = choices;
        break;
      case SlotKeys.pizzaToppings:
        // Keeps the whole group, while the other lists take only the choices inside it.
        builder.toppings.push(group);
        break;
      case SlotKeys.pizzaPreferences:
        builder.preferences = choices;
        break;
      case SlotKeys.pizzaSeasoning:
        builder.finishers = choices;
        break;
    }
  }
  return builder;
}
