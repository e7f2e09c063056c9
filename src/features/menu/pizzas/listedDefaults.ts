import type { MenuProduct } from 'client-core';
import type { PizzaDefaults } from '#/navigation/routeParameters';

/** The size and crust that a pizza is listed in. Some are listed in a size that isn't the menu's default. */
export function listedDefaults({
  selectedOptions: [size, crust],
}: Pick<MenuProduct, 'selectedOptions'>): PizzaDefaults | undefined {
  return size && { sizeId: size.id, crustId: crust?.id };
}
