import { describeProduct } from './lineDescription';
import { menuIndex, type MenuIndex } from '../../menu/menuIndex';
import type {
  Cart,
  CartItem,
  CartModifier,
  CartMoney,
  ConfiguredModifierReply,
  ConfiguredProductReply,
  ConfiguredSlotReply,
  KorvuCart,
  KorvuCartLineItem,
  OrderabilityConflict,
} from '../../model/cart';
import { LineupNameOverridesMap, PlacementMap, PortionMap, SlotKeys } from '../../model/codeMaps';
import { DiningOccasion, ItemTypes } from '../../model/domainEnums';
import type { KorvuMenu } from '../../model/korvuMenu';
import type { PromotionDefinition } from '../../model/promotion';

/** The wings can have either of two class codes in the menu. */
const wingsProductCodes: ReadonlySet<string> = new Set([
  'CLSS010AD|BASE831TD',
  'CLSS010AD|BASE515BO',
  'CLSS010WS|BASE831TD',
  'CLSS010WS|BASE515BO',
]);

export function transformKorvuCartToCart(
  { cart }: KorvuCart,
  menu: KorvuMenu,
  promotionDefinitions: PromotionDefinition[] = [],
): Cart {
  const { belowLineItems, orderabilityConflicts, recipient, total, ...rest } = cart;
  const { lineupVariantCodes } = menuIndex(menu);
  const { cartDeliveryAddress, ...contact } = recipient ?? {};

  const items = (cart.lineItems ?? []).map((line) =>
    transformKorvuCartLineItemToCartItem(line, menu, lineupVariantCodes, orderabilityConflicts ?? []),
  );
  const lineupCount = items
    .filter((item) => item.variantCode !== undefined && lineupVariantCodes.has(item.variantCode))
    .reduce((count, item) => count + (item.quantity ?? 1), 0);
  const { originalSubtotal, subtotal } = belowLineItems ?? {};
  const occasionId = Object.values(DiningOccasion).find((occasion) => occasion === cart.occasion);

  return {
    ...rest,
    ...(belowLineItems && { belowLineItems }),
    ...(orderabilityConflicts && {
      orderabilityConflicts,
      failedItems: { data: orderabilityConflicts, type: 'Conflict' },
    }),
    ...(occasionId && { occasionId }),
    ...(promotionDefinitions.length > 0 && { promotionDefinitions }),
    ...(recipient && { recipient: contact }),
    deliveryAddress: cartDeliveryAddress ?? {},
    discountedAmount: originalSubtotal && subtotal ? cents(originalSubtotal) - cents(subtotal) : 0,
    fees: (belowLineItems?.fees ?? []).map((fee) => ({
      amount: cents(fee.amount),
      name: fee.name ?? '',
      originalAmount: cents(fee.originalAmount),
      type: fee.type ?? '',
    })),
    items,
    lineupCount,
    lineupReady: lineupCount !== 1,
    subtotal: cents(subtotal),
    tax: (belowLineItems?.taxes ?? []).map((tax) => ({ amount: cents(tax.amount), name: tax.name ?? '' })),
    tip: cents(belowLineItems?.tip),
    total: cents(total),
    type: 'KORVU',
  };
}

export function transformKorvuCartLineItemToCartItem(
  line: KorvuCartLineItem,
  menu: KorvuMenu,
  lineupVariantCodes: Iterable<string>,
  conflicts: readonly OrderabilityConflict[] = [],
): CartItem {
  const context: LineContext = {
    index: menuIndex(menu),
    lineup: lineupVariantCodes instanceof Set ? lineupVariantCodes : new Set(lineupVariantCodes),
    isInConflict: conflicts.some((conflict) => conflict.lineItemId === line.lineItemId),
  };
  const item = line.configuredBundle
    ? dealItem(line, line.configuredBundle, context)
    : productItem(line, context);
  if (line.specialInstructions) item.specialInstructions = line.specialInstructions;
  return item;
}

type LineContext = {
  index: MenuIndex;
  lineup: ReadonlySet<string>;
  /** A line that the menu no longer allows keeps its names and prices, but loses its descriptions. */
  isInConflict: boolean;
};

function productItem(line: KorvuCartLineItem, { index, isInConflict, lineup }: LineContext): CartItem {
  const product = line.configuredProduct;
  const node = productNode(product, index);
  const type = lineType(product);
  const isLineup = node.variantCode !== undefined && lineup.has(node.variantCode);
  return {
    cartItemId: line.lineItemId,
    description: isInConflict
      ? ''
      : describeProduct(product, type, (code) => index.modifiers.get(code)?.name),
    id: node.id,
    isLineup,
    modifiers: node.modifiers,
    name: (isLineup && LineupNameOverridesMap[node.id]) || node.name,
    price: cents(line.price),
    quantity: line.quantity,
    type,
    variantCode: node.variantCode,
  };
}

function dealItem(
  line: KorvuCartLineItem,
  { bundleCode, configuredChoices }: NonNullable<KorvuCartLineItem['configuredBundle']>,
  { index, isInConflict, lineup }: LineContext,
): CartItem {
  const steps = (configuredChoices ?? []).map((choice): CartModifier => {
    const product = choice.configuredProduct;
    const description = isInConflict ? '' : describeProduct(product, lineType(product));
    return {
      id: choice.choiceCode,
      isLineup: product !== undefined && lineup.has(product.variantCode),
      modifiers: [{ ...productNode(product, index), description }],
      name: choice.choiceCode,
      price: 0,
      quantity: choice.quantity,
      ...(choice.specialInstructions && { specialInstructions: choice.specialInstructions }),
      type: ItemTypes.STEP,
    };
  });
  return {
    cartItemId: line.lineItemId,
    id: bundleCode,
    isLineup: steps.some((step) => step.isLineup),
    modifiers: steps,
    name: index.bundles.get(bundleCode)?.name ?? line.name,
    price: cents(line.price),
    quantity: line.quantity,
    type: ItemTypes.DISCOUNT,
  };
}

function lineType(product: ConfiguredProductReply | undefined): ItemTypes {
  const has = (code: string) => product?.selectedModifiers?.some((slot) => slot.slotCode.includes(code));
  if (!product) return ItemTypes.PRODUCT;
  if (has('slot_pizza_melt')) return ItemTypes.MELT;
  if (has('slot_pizza')) return ItemTypes.PIZZA;
  return wingsProductCodes.has(product.productCode) ? ItemTypes.WINGS : ItemTypes.PRODUCT;
}

function productNode(product: ConfiguredProductReply | undefined, index: MenuIndex): CartModifier {
  if (!product) return { id: '', modifiers: [], name: '', price: 0, type: ItemTypes.PRODUCT };
  const slots = product.selectedModifiers ?? [];
  const has = (code: string) => slots.some((slot) => slot.slotCode === code);
  return {
    id: product.productCode,
    modifiers: slots.map(slotNode),
    name: index.products.get(product.productCode)?.name ?? product.name,
    price: 0,
    quantity: 1,
    type: has(SlotKeys.meltCheese)
      ? ItemTypes.MELT
      : has(SlotKeys.pizzaCheese)
        ? ItemTypes.PIZZA
        : ItemTypes.PRODUCT,
    variantCode: product.variantCode,
  };
}

function slotNode({ modifiers, name, slotCode }: ConfiguredSlotReply): CartModifier {
  return {
    id: slotCode,
    modifiers: (modifiers ?? []).map(modifierNode),
    name,
    price: 0,
    slotCode,
    type: ItemTypes.GROUP,
  };
}

/** Uses assignments, which are several times faster than spreads, because every cart reply has many of these. */
function modifierNode({ modifierCode, name, weight }: ConfiguredModifierReply): CartModifier {
  const weightCode = weight.modifierWeightCode;
  const node: CartModifier = {
    id: modifierCode,
    modifiers: [],
    name,
    price: cents(weight.price),
    type: ItemTypes.MODIFIER,
    weightCode,
    weightName: weight.name,
  };
  const placement = PlacementMap[weightCode];
  const portion = PortionMap[weightCode];
  if (placement) node.placement = placement;
  if (portion) node.portion = portion;
  if (weight.value != null) node.value = weight.value;
  return node;
}

function cents(money: CartMoney | null | undefined): number {
  return money?.amount ?? 0;
}
