import type { ItemTypes, Placement, Portion } from './domainEnums';

/** Part of a line that is being added to the cart. */
export type CartModifierInput = {
  id: string;
  name?: string;
  /** Empty on the size node of a product without sizes. */
  type: ItemTypes | '';
  /** 1 when absent. */
  quantity?: number;
  slotCode?: string;
  weightCode?: string;
  placement?: Placement;
  portion?: Portion;
  /** The chosen variant of the product under a deal step. */
  variantCode?: string;
  specialInstructions?: string;
  description?: string;
  modifiers?: CartModifierInput[];
};

export type CartItemInput = {
  /** Product code, or the bundle code of a deal. */
  id: string;
  name?: string;
  type: ItemTypes;
  /** 1 when absent. */
  quantity?: number;
  specialInstructions?: string;
  variantCode?: string;
  /** The chosen modifiers of a product; one STEP for each step of a deal, its first child the chosen product. */
  modifiers?: CartModifierInput[];
};

export type CartItemUpdate = CartItemInput & { cartItemId?: string };

export type SelectedModifierInput = {
  modifierCode: string;
  modifierWeightCode: string;
  slotCode: string;
};

export type ConfiguredProduct = {
  productCode: string;
  selectedModifiers?: SelectedModifierInput[];
  variantCode: string;
};

/** Requests call the step's id `choiceID`, replies call it `choiceCode`. */
export type ConfiguredChoice = {
  choiceID: string;
  configuredProduct: ConfiguredProduct;
  quantity: number;
  specialInstructions?: string;
};

export type ConfiguredBundle = { bundleCode: string; configuredChoices: ConfiguredChoice[] };

export type KorvuProductEntry = {
  configuredProduct: ConfiguredProduct;
  quantity: number;
  specialInstructions?: string;
};

/** The entry made by the pizza and wings builders, which has `raiseOnConflict` itself. */
export type KorvuBuilderProductEntry = KorvuProductEntry & { raiseOnConflict: true };

export type KorvuProductLineInput = { products: [KorvuProductEntry]; raiseOnConflict: true };

export type KorvuBundleLineInput = {
  bundles: [{ configuredBundle: ConfiguredBundle; quantity: number; specialInstructions?: string }];
  raiseOnConflict: true;
};

/** Body that adds one line to the cart. */
export type KorvuCartLineItemInput =
  KorvuProductLineInput | KorvuBundleLineInput | { products: [KorvuBuilderProductEntry] };

export type KorvuProductLineUpdate = {
  products: [
    {
      lineItemId: string;
      quantity: number;
      selectedModifiers: SelectedModifierInput[];
      specialInstructions?: string;
      variantCode: string;
    },
  ];
  raiseOnConflict: true;
};

export type KorvuBundleLineUpdate = {
  bundles: [
    {
      configuredChoices: ConfiguredChoice[];
      lineItemId: string;
      quantity: number;
      specialInstructions?: string;
    },
  ];
  raiseOnConflict: true;
};

/** Body that replaces the configuration of one line. */
export type KorvuCartLineItemUpdate = KorvuProductLineUpdate | KorvuBundleLineUpdate;
