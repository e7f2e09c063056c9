import type { MenuHubProduct } from '#/features/menu/hub/menuHubRecords';
import { hints } from '#/foundation/hints';
import { labels } from '#/foundation/labels';
import { PizzaCellLayout } from './PizzaCellLayout';

export type PizzaProductInfo = { item: MenuHubProduct; index: number };

export type PizzaCellLeanProps = {
  productInfo: PizzaProductInfo;
  /** The pizza that the customer makes up. */
  isCYO?: boolean;
  testID: string;
  onPress: (productInfo: PizzaProductInfo) => void;
  isLastRow?: boolean;
};

/** A pizza of the menu screen. */
export function PizzaCellLean({ productInfo, isCYO, onPress, ...props }: PizzaCellLeanProps) {
  const ownOrRecipe = isCYO ? 'cyoPizza' : 'recipePizza';
  return (
    <PizzaCellLayout
      {...props}
      pizza={productInfo.item}
      isCYO={isCYO}
      onPress={() => onPress(productInfo)}
      label={isCYO ? labels.menuScreen.pizzaSection.cyoPizza : `${productInfo.item.name} pizza`}
      hint={hints.menu.pizzaSection[ownOrRecipe]}
    />
  );
}
