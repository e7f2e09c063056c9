import { useGetNewProductsQuery } from '#/features/menu/hub/newProductsAPI';

/** Whether one of the ids stands in the list of new products. */
export function useGetNewProduct(ids: readonly string[]): boolean {
  const { data } = useGetNewProductsQuery();
  return Boolean(data) && ids.some((id) => data?.[id]);
}
