/*
 * Converts the reply for one deal into the model of the deal builder: it works out whether the
 * deal is sold out and gives each step its recipes, those in stock first, with nothing selected
 * yet.
 */
import type { DealBuilderData, GqlReply } from './schema';
import type { DealBuilder, DealStep } from '../../model/deal';
import type { MenuProduct } from '../../model/menu';
import { removeNulls } from '../../network/removeNulls';
import { sortByOutOfStock } from '../menuSorts';
import { parseGqlId } from '../parseGqlId';

export function transformDealBuilder(reply: GqlReply<DealBuilderData>): DealBuilder {
  // Defaults in a destructuring replace undefined but not null, so nulls have to go before `steps`
  // and `recipes` are read.
  const { steps = [], ...deal } = removeNulls(reply).data.menu.deal.item;
  // One step whose recipes are all sold out makes the whole deal sold out. A step without recipes
  // does not count, which needs the length check because `every` is true for an empty list.
  return {
    ...(deal as Omit<DealBuilder, 'outOfStock' | 'steps'>),
    outOfStock: steps.some(
      ({ recipes = [] }) => recipes.length > 0 && recipes.every((recipe) => recipe.outOfStock),
    ),
    steps: steps.map((step) => ({
      ...(step as DealStep),
      recipes: sortByOutOfStock(step.recipes).map((recipe) => ({
        ...(recipe as MenuProduct),
        options: [],
        qoId: parseGqlId(recipe.id),
        selectedOptions: [],
      })),
    })),
  };
}
