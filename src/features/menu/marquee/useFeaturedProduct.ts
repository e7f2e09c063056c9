import { menuApiProduct, type MenuProduct } from 'client-core';
import { useEffect, useState } from 'react';
import { deepLinkHasValidProductID, getProductIDFromDeepLinkURL } from '#/foundation/products/productUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { decodePart, pathOf } from '#/navigation/linkParts';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { getMenuFilterData } from '../hub/getMenuFilterData';

type Featured = { key: string; product?: MenuProduct };

/** Looks up the pizza or deal that a marketing card links to in the current store's menu. */
export function useFeaturedProduct(url?: string | null) {
  const dispatch = useCustomDispatch();
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector);
  const [featured, setFeatured] = useState<Featured>();
  const path = pathOf(url ?? '');
  const itemId = deepLinkHasValidProductID(path) ? decodePart(getProductIDFromDeepLinkURL(path)) : undefined;
  const key = `${storeNumber} ${itemId}`;

  useEffect(() => {
    if (!itemId || !storeNumber) return;
    let isLatest = true;
    void (async () => {
      const { getProduct } = menuApiProduct.endpoints;
      const request = { itemId, storeNumber, filterData: await getMenuFilterData() };
      const { data, error } = await dispatch(getProduct.initiate(request, { subscribe: false }));
      if (error) recordAppError({ file: 'FeatureMarqueeCard', location: 'getProduct()', message: error });
      if (isLatest) setFeatured({ key, product: data });
    })();
    return () => {
      isLatest = false;
    };
  }, [dispatch, itemId, key, storeNumber]);

  // A card without a product has nothing to wait for.
  const product = featured?.key === key ? featured.product : undefined;
  const isKnown = !itemId || !storeNumber || featured?.key === key;
  const status = !isKnown ? 'loading' : itemId && storeNumber && !product ? 'absent' : 'shown';
  return { status, product, kind: url?.includes('deal') ? 'deal' : 'pizza' } as const;
}
