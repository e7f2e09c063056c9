import type { CartItemInput } from './cartInput';
import type { ItemTypes } from './domainEnums';
import type { Money } from './korvuMenu';
import type { MenuProduct, MenuRule } from './menu';

/** What a variant adds to the deal's price. */
export type DealUpcharge = { variantCode: string; upcharge?: Money | null };

export type DealProduct = MenuProduct & {
  hidden?: boolean;
  isBundle: boolean;
  isPromotion: boolean;
  redeemableOnline?: boolean;
  /** The cart line that adds the deal in one tap; null when it leaves something to choose. */
  quickAddPayload?: CartItemInput | null;
  steps?: DealStep[];
};

export type DealStep = {
  id: string;
  name: string;
  displayText?: string | null;
  /** legacy menu only */
  description?: string;
  type: ItemTypes;
  required: boolean;
  outOfStock: boolean;
  /** the products that may fill the step */
  recipes: MenuProduct[];
  /** the preselected variant, or "" */
  defaultVariantCode?: string;
  rules: MenuRule[];
  allergenDisclaimer: string;
  customizationsIncluded: number;
  displayOrder: number;
};

export type DealBuilder = Omit<
  DealProduct,
  'upcharges' | 'quickAddPayload' | 'steps' | 'isBundle' | 'isPromotion'
> & {
  isBundle?: boolean;
  isPromotion?: boolean;
  steps: DealStep[];
};
