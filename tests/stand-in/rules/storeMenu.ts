import type { KorvuBundle, KorvuBundleChoice, KorvuProduct, KorvuVariant } from 'client-core';
import { MockData } from 'mock-server';

type MenuDocument = typeof MockData.getMenuStore311016;

export type StoreMenu = {
  document: MenuDocument;
  products: Map<string, KorvuProduct>;
  /** Each variant with its product. */
  variants: Map<string, { product: KorvuProduct; variant: KorvuVariant }>;
  bundles: Map<string, KorvuBundle>;
  choices: Map<string, KorvuBundleChoice>;
  /** Names of slots, modifiers, weights, option types and option values, by code. */
  names: Map<string, string>;
  /** The gateway's name for each amount and placement of a modifier, and its weight. */
  weights: Map<string, { name: string; value: number }>;
  /** "slot/modifier" for every modifier that a slot offers. */
  offers: Set<string>;
};

const documents: Record<string, () => MenuDocument> = {
  317022: () => MockData.getMenuStore317022,
};

const menus = new Map<MenuDocument, StoreMenu>();

/** The menu that a store sells from; most stores share the first document. */
export function storeMenu(storeNumber: string): StoreMenu {
  const document = (documents[storeNumber] ?? (() => MockData.getMenuStore311016))();
  let menu = menus.get(document);
  if (!menu) menus.set(document, (menu = index(document)));
  return menu;
}

function index(document: MenuDocument): StoreMenu {
  const { products, bundles, bundleChoices, slots, modifiers, optionTypes, optionValues, modifierWeights } =
    document;
  return {
    document,
    products: new Map(products.map((product) => [product.productCode, product])),
    variants: new Map(
      products.flatMap((product) =>
        product.variants.map((variant) => [variant.variantCode, { product, variant }] as const),
      ),
    ),
    bundles: new Map(bundles.map((bundle) => [bundle.bundleCode, bundle])),
    choices: new Map(bundleChoices.map((choice) => [choice.choiceCode, choice])),
    names: new Map([
      ...slots.map(({ slotCode, name }) => [slotCode, name] as const),
      ...modifiers.map(({ modifierCode, name }) => [modifierCode, name] as const),
      ...optionTypes.map(({ optionTypeCode, name }) => [optionTypeCode, name] as const),
      ...optionValues.map(({ optionValueCode, name }) => [optionValueCode, name] as const),
    ]),
    weights: new Map(modifierWeights.map((weight) => [weight.modifierWeightCode, weight])),
    offers: new Set(
      slots.flatMap((slot) => slot.modifiers.map(({ modifierCode }) => `${slot.slotCode}/${modifierCode}`)),
    ),
  };
}
