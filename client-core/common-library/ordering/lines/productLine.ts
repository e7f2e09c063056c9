import type {
  CartItemInput,
  CartItemUpdate,
  CartModifierInput,
  KorvuProductLineInput,
  SelectedModifierInput,
} from '../../model/cartInput';
import { NonSizeKeys, SizeKeys, WeightKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import type { MenuModifier, MenuProduct } from '../../model/menu';

/** A menu product with the options chosen for it, as a line of its own or in a deal. */
export function transformProductToCartLineItemInput(product: MenuProduct): KorvuProductLineInput {
  const { id: productCode, quantity = 1, specialInstructions = '' } = product;
  const selectedOptions: MenuModifier[] | undefined = product.selectedOptions;
  const variantCode = selectedOptions?.findLast((option) => option.variantCode)?.variantCode ?? '';
  const selectedModifiers = selectedOptions?.flatMap(slotModifier);
  const configuredProduct = { productCode, selectedModifiers, variantCode };
  return { products: [{ configuredProduct, quantity, specialInstructions }], raiseOnConflict: true };
}

export function transformProductToCartItemInput(
  product: MenuProduct,
  byOptionTypeCode = false,
): CartItemInput {
  const { id, name, quantity = 1, selectedOptions = [], specialInstructions = '', type } = product;
  return {
    ...reduceProductSelectedOptions(selectedOptions, byOptionTypeCode),
    id,
    name,
    quantity,
    specialInstructions,
    type,
  };
}

export function transformProductToCartItemUpdate(
  product: MenuProduct & { cartItemId?: string },
  byOptionTypeCode = false,
): CartItemUpdate {
  const { cartItemId = '' } = product;
  return { ...transformProductToCartItemInput(product, byOptionTypeCode), cartItemId };
}

/** Separates the size and its crust, which determine the variant, from the other choices. */
export function reduceProductSelectedOptions(
  options: MenuModifier[],
  byOptionTypeCode = false,
): { modifiers: CartModifierInput[]; variantCode: string } {
  const { size, crust, others } = byOptionTypeCode ? rolesByCode(options) : rolesByType(options);
  const modifiers = others.filter((option) => option.id !== crust?.id).map(modifierNode);
  if (!byOptionTypeCode) modifiers.unshift(sizeNode(size, crust));
  return { modifiers, variantCode: (crust ?? size)?.variantCode ?? '' };
}

type Roles = { size?: MenuModifier; crust?: MenuModifier; others: MenuModifier[] };

function rolesByCode(options: MenuModifier[]): Roles {
  const isSize = ({ optionTypeCode = '' }: MenuModifier) => SizeKeys.has(optionTypeCode);
  const isCrust = ({ optionTypeCode = '' }: MenuModifier) => NonSizeKeys.has(optionTypeCode);
  return {
    size: options.find(isSize),
    crust: options.find(isCrust),
    others: options.filter((option) => !isSize(option) && !isCrust(option)),
  };
}

/** For the legacy service, where a crust's id contains the id of its size. */
function rolesByType(options: MenuModifier[]): Roles {
  const size = options.find((option) => option.type === ItemTypes.SIZE);
  const crust = size && options.find((option) => option.id !== size.id && option.id.includes(size.id));
  return { size, crust, others: options.filter((option) => option.type === ItemTypes.MODIFIER) };
}

function modifierNode(option: MenuModifier): CartModifierInput {
  const { id, name, quantity = 1, slotCode = '', type, weightCode = '' } = option;
  return { id, modifiers: [], name, quantity, slotCode, type, weightCode };
}

function sizeNode(size: MenuModifier | undefined, crust: MenuModifier | undefined): CartModifierInput {
  return {
    id: size?.id ?? '',
    modifiers: crust ? [{ id: crust.id, modifiers: [], name: crust.name, type: crust.type }] : [],
    name: size?.name ?? '',
    type: size?.type ?? '',
  };
}

function slotModifier({ id, slotCode, weightCode }: MenuModifier): SelectedModifierInput[] {
  if (!slotCode) return [];
  return [{ modifierCode: id, modifierWeightCode: weightCode || WeightKeys.wholeRegular, slotCode }];
}
