import type { MenuProduct } from 'client-core';
import { PopupSheet, type PopupSheetProps } from '#/features/builder-parts/PopupSheet';
import { stripClassFromItemId } from '#/foundation/products/stripClassFromItemId';
import { DescriptionText } from './DescriptionText';

export type ProductSheetProps = Omit<PopupSheetProps, 'picture' | 'pictureFit' | 'title'> & {
  productId: string;
  /** Absent while it loads. */
  product?: Pick<MenuProduct, 'name' | 'description'>;
};

/** The sheet of a product's popup, headed by name and description. */
export function ProductSheet({ productId, product, children, ...props }: ProductSheetProps) {
  const file = `${stripClassFromItemId(productId)}.${productId.includes('CLSS03') ? 'png' : 'jpg'}`;
  return (
    <PopupSheet {...props} picture={product && file} title={product?.name}>
      {Boolean(product?.description) && <DescriptionText>{product?.description}</DescriptionText>}
      {children}
    </PopupSheet>
  );
}
