import { useEffect, useRef } from 'react';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/** The customer's record for screens that show how to reach them; asked for once more when it doesn't tell. */
export function useCompleteCustomerInfo() {
  const query = useGetCustomerInfo();
  const { data: customer, isError, isFetching, refetch } = query;
  const hasAskedAgain = useRef(false);
  const isIncomplete = customer && !isFetching && !isError && !(customer.email && customer.phone);

  useEffect(() => {
    // Some customers have no phone number: another answer wouldn't tell more.
    if (!isIncomplete || hasAskedAgain.current) return;
    hasAskedAgain.current = true;
    void refetch();
  }, [isIncomplete, refetch]);

  return query;
}
