import { useOrdersQuery } from 'client-core';
import { useState } from 'react';
import { appCopy } from '#/foundation/texts/copy';
import { useQueryRetries } from '#/navigation/useRetries';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { AnimatedHeaderScreenFlat } from '#/ui/AnimatedHeaderScreenFlat';
import { ListEmptyComponent } from './ListEmptyComponent';
import { OrderHistoryItem } from './OrderHistoryItem';

const pageSize = 10;

/** The customer's past orders, newest first. */
export function OrderHistoryScreen() {
  const [limit, setLimit] = useState(pageSize);
  const [refreshCount, setRefreshCount] = useState(0);
  const hasToken = useAppSelector(customerSelectors.hasTokenSelector);
  const query = useOrdersQuery(limit, {
    skip: !hasToken,
    // An order may have been placed since.
    refetchOnMountOrArgChange: true,
  });
  useQueryRetries(query);
  const { data, error, isFetching, isSuccess, refetch } = query;
  if (isSuccess && refreshCount > 0) setRefreshCount(0);

  const handleRefresh = () => {
    setRefreshCount(refreshCount + 1);
    void refetch();
  };
  // A shorter list is complete, and a longer one comes from a service that always sends all orders.
  const handleEndReached = () => {
    if (data?.length === limit) setLimit(limit + pageSize);
  };

  return (
    <AnimatedHeaderScreenFlat
      title={appCopy.profile.orderHistory.title}
      data={data ?? []}
      keyExtractor={({ orderId }) => orderId}
      renderItem={({ item }) => <OrderHistoryItem item={item} />}
      ListEmptyComponent={
        <ListEmptyComponent
          isLoading={isFetching}
          isError={error !== undefined}
          refetch={handleRefresh}
          refreshCount={refreshCount}
        />
      }
      onEndReached={handleEndReached}
      onEndReachedThreshold={0.8}
      containerStyles={{ paddingBottom: 100 }}
    />
  );
}

export default OrderHistoryScreen;
