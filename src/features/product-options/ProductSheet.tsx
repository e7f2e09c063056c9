import type { MenuProduct } from 'client-core';
import { PopupSheet, type PopupSheetProps } from '#/features/builder-parts/PopupSheet';
import { productPicture } from '#/foundation/products/productPicture';
import { DescriptionText } from './DescriptionText';

type ProductSheetProps = Omit<PopupSheetProps, 'picture' | 'pictureFit' | 'title'> & {
  productId: string;
  /** Absent while it loads. */
  product?: Pick<MenuProduct, 'name' | 'description'>;
};

/** The sheet of a product popup, with the product's name and description. */
export function ProductSheet({ productId, product, children, ...props }: ProductSheetProps) {
  return (
    <PopupSheet {...props} picture={product && productPicture(productId)} title={product?.name}>
      {Boolean(product?.description) && <DescriptionText>{product?.description}</DescriptionText>}
      {children}
    </PopupSheet>
  );
}
