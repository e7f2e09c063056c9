import type {
  ConfiguredBundle,
  ConfiguredProduct,
  ConfiguredProductReply,
  KorvuCartLineItem,
  OrderabilityConflict,
} from 'client-core';
import { dealUpcharge, findSelection, modifierPrice, productPrice, sum } from './linePrice';
import type { StoreMenu } from './storeMenu';

export type CartLine = {
  id: string;
  quantity: number;
  specialInstructions?: string;
  product?: ConfiguredProduct;
  bundle?: ConfiguredBundle;
};

/** Why a store can't make a line. Every line without conflicts has a price. */
export function lineConflicts(menu: StoreMenu, line: CartLine, occasion: string): OrderabilityConflict[] {
  const missing = (what: string, codes: Partial<OrderabilityConflict>): OrderabilityConflict => ({
    message: `${what} does not exist on menu`,
    lineItemId: line.id,
    ...codes,
  });
  const productConflicts = (product: ConfiguredProduct, codes: Partial<OrderabilityConflict> = {}) => {
    const { productCode, variantCode } = product;
    const selection = findSelection(menu, product);
    if (!selection) {
      return [missing(`Product ${productCode} ${variantCode}`, { ...codes, productCode, variantCode })];
    }
    return selection.modifiers
      .filter(({ slotCode, modifierCode }) => !menu.offers.has(`${slotCode}/${modifierCode}`))
      .map(({ slotCode, modifierCode }) =>
        missing(`Modifier ${modifierCode} of ${slotCode || 'no slot'}`, { ...codes, slotCode, modifierCode }),
      );
  };
  if (!line.bundle) return line.product ? productConflicts(line.product) : [];

  const { bundleCode, configuredChoices } = line.bundle;
  const bundle = menu.bundles.get(bundleCode);
  if (!bundle) return [missing(`Bundle ${bundleCode}`, { bundleCode })];
  const schedule = bundle.availability?.schedule ?? [];
  if (schedule.length > 0 && !schedule.some((entry) => entry.occasion === occasion)) {
    return [{ message: 'Occasion is not available for line item', lineItemId: line.id, bundleCode }];
  }
  const incomplete = bundle.choices
    .filter((choice) => {
      const made = configuredChoices.filter((own) => own.choiceID === choice.choiceCode);
      const selections = sum(made, (own) => own.quantity);
      return selections < choice.minAllowedSelections || selections > choice.maxAllowedSelections;
    })
    .map(({ choiceCode }) => ({
      message: `Choice ${choiceCode} has the wrong number of selections`,
      lineItemId: line.id,
      bundleCode,
      choiceCode,
    }));
  const unfit = configuredChoices.flatMap(({ choiceID: choiceCode, configuredProduct }) => {
    const { variantCode } = configuredProduct;
    const offered = menu.choices.get(choiceCode)?.variants.some((entry) => entry.variantCode === variantCode);
    return offered
      ? productConflicts(configuredProduct, { bundleCode, choiceCode })
      : [missing(`Variant ${variantCode} of choice ${choiceCode}`, { bundleCode, choiceCode, variantCode })];
  });
  return [...incomplete, ...unfit];
}

/** The line as cart replies show it. */
export function describeLine(menu: StoreMenu, line: CartLine): KorvuCartLineItem {
  const { id: lineItemId, quantity, specialInstructions } = line;
  const common = { lineItemId, quantity, ...(specialInstructions && { specialInstructions }) };
  const price = usd(unitPrice(menu, line) * quantity);
  if (!line.bundle) {
    const configuredProduct = line.product && describeProduct(menu, line.product);
    return {
      ...common,
      name: configuredProduct?.name ?? '',
      ...(configuredProduct && { configuredProduct }),
      price,
    };
  }
  const { bundleCode, configuredChoices } = line.bundle;
  return {
    ...common,
    name: plainText(menu.bundles.get(bundleCode)?.name ?? ''),
    configuredBundle: {
      bundleCode,
      configuredChoices: configuredChoices.map((choice) => ({
        choiceCode: choice.choiceID,
        configuredProduct: describeProduct(menu, choice.configuredProduct),
        quantity: choice.quantity,
        ...(choice.specialInstructions && { specialInstructions: choice.specialInstructions }),
      })),
    },
    price,
  };
}

const plainText = (text: string) =>
  text.trim().replace(/&#(\d+);/g, (_, code: string) => String.fromCodePoint(Number(code)));

export const usd = (amount: number) => ({ amount, currencyCode: 'USD' as const });

function unitPrice(menu: StoreMenu, { product, bundle }: CartLine): number {
  if (!bundle) {
    const selection = product && findSelection(menu, product);
    return selection ? productPrice(selection) : 0;
  }
  const upcharges = sum(bundle.configuredChoices, ({ choiceID, configuredProduct, quantity }) => {
    const selection = findSelection(menu, configuredProduct);
    return selection ? dealUpcharge(menu, choiceID, selection) * quantity : 0;
  });
  return Math.round((menu.bundles.get(bundle.bundleCode)?.price.amount ?? 0) + upcharges);
}

function describeProduct(menu: StoreMenu, configured: ConfiguredProduct): ConfiguredProductReply {
  const selection = findSelection(menu, configured);
  if (!selection) return { ...configured, name: '', selectedModifiers: [] };
  const { product, variant, modifiers } = selection;
  const name = (code: string) => menu.names.get(code) ?? code;
  const slotCodes = [...new Set(modifiers.map((modifier) => modifier.slotCode))];
  return {
    name: product.name,
    productCode: product.productCode,
    variantCode: variant.variantCode,
    selectedModifiers: slotCodes.map((slotCode) => ({
      slotCode,
      name: name(slotCode),
      modifiers: modifiers
        .filter((modifier) => modifier.slotCode === slotCode)
        .map((modifier) => ({
          modifierCode: modifier.modifierCode,
          name: name(modifier.modifierCode),
          weight: {
            modifierWeightCode: modifier.modifierWeightCode,
            price: usd(modifierPrice(variant, modifier)),
            value: menu.weights.get(modifier.modifierWeightCode)?.value ?? 1,
            name: menu.weights.get(modifier.modifierWeightCode)?.name ?? modifier.modifierWeightCode,
          },
        })),
    })),
    variant: {
      selectedOptionValues: variant.selectedOptionValues.map(({ optionTypeCode, optionValueCode }) => ({
        optionType: { name: name(optionTypeCode) },
        optionValue: { name: name(optionValueCode) },
      })),
    },
  };
}
