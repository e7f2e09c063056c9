import type { MenuProduct } from 'client-core';
import { hints } from '#/foundation/hints';
import { labels } from '#/foundation/labels';
import { PizzaCellLayout } from './PizzaCellLayout';

export type PizzaInfo = { item: MenuProduct; index: number; isNew?: boolean };

export type PizzaCellProps = {
  productInfo: PizzaInfo;
  /** The pizza that the customer makes up. */
  isCYO?: boolean;
  testID: string;
  onPress: (productInfo: PizzaInfo) => void;
  isLastRow?: boolean;
};

/** A pizza of the pizza screen. Its label speaks of the kind, its hint of the pizza. */
export function PizzaCell({ productInfo, isCYO, onPress, ...props }: PizzaCellProps) {
  const { item, isNew } = productInfo;
  return (
    <PizzaCellLayout
      {...props}
      pizza={item}
      isCYO={isCYO}
      isNew={isNew}
      onPress={() => onPress(productInfo)}
      label={isCYO ? labels.menuScreen.pizzaSection.cyoPizza : `${item.name} pizza`}
      hint={hints.menu.pizzaSection[isCYO ? 'cyoPizza' : 'recipePizza']}
    />
  );
}

export default PizzaCell;
