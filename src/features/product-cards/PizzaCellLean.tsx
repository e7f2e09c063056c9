import type { MenuHubProduct } from './menuHubRecords';
import { PizzaCellLayout } from './PizzaCellLayout';

export type PizzaProductInfo = { item: MenuHubProduct; index: number };

type PizzaCellLeanProps = {
  productInfo: PizzaProductInfo;
  /** The pizza that the customer makes up. */
  isCYO?: boolean;
  testID: string;
  onPress: (productInfo: PizzaProductInfo) => void;
  isLastRow?: boolean;
};

/** A pizza of the menu screen. */
export function PizzaCellLean({ productInfo, onPress, ...props }: PizzaCellLeanProps) {
  return <PizzaCellLayout {...props} pizza={productInfo.item} onPress={() => onPress(productInfo)} />;
}
