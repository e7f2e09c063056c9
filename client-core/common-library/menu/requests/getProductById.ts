import { createAsyncThunk } from '@reduxjs/toolkit';
import { cartOccasion, fetchMenuHub } from './menuRequests';
import type { MenuProduct } from '../../model/menu';
import type { CoreState } from '../../store/coreState';
import { wholeProducts } from '../wholeProducts';

export const CCErrorTypes = {
  IncorrectParams: 'IncorrectParams',
  MenuApiFailure: 'MenuApiFailure',
  NoStoreIdInRedux: 'NoStoreIdInRedux',
  ProductDoesNotExist: 'ProductDoesNotExist',
} as const;
export type CCErrorTypes = (typeof CCErrorTypes)[keyof typeof CCErrorTypes];

export type ProductByIdRequest = {
  category: string;
  id: string;
  /** Chooses among products that share an id, as the flavors of one dip do. */
  name?: string;
};

/** Finds a product of the order's store, or says why there is none. */
export const getProductById = createAsyncThunk<
  MenuProduct,
  ProductByIdRequest,
  { state: CoreState; rejectValue: { type: CCErrorTypes; message: string } }
>('menu/getProductById', async ({ category, id, name }, api) => {
  const reject = (type: CCErrorTypes, message: string) => api.rejectWithValue({ type, message });

  const storeNumber = api.getState().order.store?.storeId;
  if (!storeNumber) return reject('NoStoreIdInRedux', 'The redux store.storeId was undefined');

  const { data: hub, error } = await fetchMenuHub(api, { storeNumber, occasion: cartOccasion(api) });
  if (!hub) return reject('MenuApiFailure', `getMenu failed with error: ${JSON.stringify(error)}`);

  const found = hub.categories.find((candidate) => candidate.id === category);
  if (!found) {
    return reject('IncorrectParams', `Category with id: "${category}" does not exist in the menu data`);
  }

  const products = wholeProducts(found.products.filter((product) => product.id === id));
  // Returning the wrong flavor would be worse than returning none.
  const isNamed = name !== undefined && products.length > 1;
  const product = isNamed ? products.find((candidate) => candidate.name === name) : products[0];
  return (
    product ?? reject('ProductDoesNotExist', `The product with id "${id}" does not exist or has been removed`)
  );
});
