import { Categories, type MenuModifier, type MenuProduct, type ModifierGroup } from 'client-core';
import { useState } from 'react';
import { useAddItemToCart } from '#/features/builder-parts/useAddItemToCart';
import { formatPriceForProduct } from '#/foundation/products/productPrice';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import { filterModifiersWithExcludedVariants } from './filterModifiersWithExcludedVariants';
import { startingChoices } from './optionChoices';

const none: MenuModifier[] = [];

/** The state of a product popup: the customer's choices and their price. The product may still be loading. */
export function useHandleProduct(product?: MenuProduct, category?: string) {
  const [{ enabled: leavesOutExcluded }] = useDecision(featureFlags.excludedVariants);
  const { handleAddItemToCart, cartLoading } = useAddItemToCart();
  const [quantity, setQuantity] = useState(1);
  const defaults = product?.selectedOptions;
  const [selected, setSelected] = useState(() => (product ? startingChoices(product) : none));
  const [knownDefaults, setKnownDefaults] = useState(defaults);
  if (defaults && defaults !== knownDefaults) {
    setKnownDefaults(defaults);
    setSelected(startingChoices(product));
  }

  // Options that the chosen size excludes are removed from the popup, the price and the order.
  const variantCode = leavesOutExcluded ? variantOf(selected) : undefined;
  const chosen = variantCode ? filterModifiersWithExcludedVariants(selected, variantCode) : selected;

  return {
    selected: chosen,
    setSelected,
    quantity,
    setQuantity,
    /** The price of one, in cents. */
    price: product ? priceOf(product, chosen, category) : 0,
    /** The groups with a choice. */
    modifiers: offeredWith(variantCode, product?.options),
    handleAddItemToCart,
    isAddToCartLoading: cartLoading,
  };
}

function priceOf(product: MenuProduct, selected: MenuModifier[], category = ''): number {
  const [first] = selected;
  if (first && category.toLowerCase() === Categories.DRINKS) return first.price ?? 0;
  return formatPriceForProduct(product, selected);
}

const variantOf = (selected: MenuModifier[]) => selected.find((choice) => choice.variantCode)?.variantCode;

/** The groups without options that the chosen variant excludes. */
function offeredWith(variantCode: string | undefined, options: ModifierGroup[] = []): ModifierGroup[] {
  if (!variantCode) return options;
  return options.map((group) =>
    group.slotCode
      ? { ...group, modifiers: filterModifiersWithExcludedVariants(group.modifiers, variantCode) }
      : group,
  );
}
