import type { MenuCategory, Nutrition } from '../../model/menu';

/** Adds the calories from the nutrition reply to a category of the hub. */
export function mergeNutrition(category: MenuCategory, { products }: MenuCategory): MenuCategory {
  return { ...category, products: mergeById(category.products, products) };
}

/** Products, their option groups and the choices in them all have an id, and may have nutrition. */
type Entry = { id: string; nutrition?: Nutrition[]; options?: Entry[]; modifiers?: Entry[] };

function mergeById<Target extends Entry>(targets: Target[], sources: Entry[]): Target[] {
  const sourcesById = new Map(sources.map((source) => [source.id, source]));
  return targets.map((target) => {
    const source = sourcesById.get(target.id);
    if (!source) return target;
    return {
      ...target,
      ...(source.nutrition && { nutrition: source.nutrition }),
      ...(target.options && { options: mergeById(target.options, source.options ?? []) }),
      ...(target.modifiers && { modifiers: mergeById(target.modifiers, source.modifiers ?? []) }),
    };
  });
}
