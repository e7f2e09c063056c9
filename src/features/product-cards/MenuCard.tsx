import type { MenuModifier, MenuProduct } from 'client-core';
import { CardLayout } from './CardLayout';
import type { MenuCardOverride } from './menuCardRecords';
import type { CardVariant } from './menuHubRecords';
import { useMenuCard } from './useMenuCard';

export type MenuCardProps = {
  /** Also begins the test id of the "Get Started" button. */
  testID?: string;
  product: MenuProduct;
  variant: CardVariant;
  /** Only needed for variants that don't add to the cart themselves. */
  onPress?: (product: MenuProduct, quantity: number, selectedOptions: MenuModifier[]) => unknown;
  loading?: boolean;
  override?: MenuCardOverride;
};

/** A product card for lists other than the menu screen. */
export function MenuCard({ testID = '', loading = false, override, ...inputs }: MenuCardProps) {
  const { product, isAdding, ...card } = useMenuCard({ ...inputs, override });
  return (
    <CardLayout
      testID={testID}
      product={product}
      variant={inputs.variant}
      loading={loading || isAdding}
      override={override}
      card={card}
    />
  );
}
