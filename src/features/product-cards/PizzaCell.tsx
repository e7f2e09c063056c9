import type { MenuProduct } from 'client-core';
import { PizzaCellLayout } from './PizzaCellLayout';

export type PizzaInfo = { item: MenuProduct; index: number; isNew?: boolean };

type PizzaCellProps = {
  productInfo: PizzaInfo;
  /** The pizza that the customer makes up. */
  isCYO?: boolean;
  testID: string;
  onPress: (productInfo: PizzaInfo) => void;
  isLastRow?: boolean;
};

/** A pizza of the pizza screen. */
export function PizzaCell({ productInfo, onPress, ...props }: PizzaCellProps) {
  const { item, isNew } = productInfo;
  return <PizzaCellLayout {...props} pizza={item} isNew={isNew} onPress={() => onPress(productInfo)} />;
}

export default PizzaCell;
