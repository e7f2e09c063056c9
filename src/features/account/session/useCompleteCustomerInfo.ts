import { useEffect, useRef } from 'react';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/** The customer's record, for screens that show contact details. It is requested once more if they are missing. */
export function useCompleteCustomerInfo() {
  const query = useGetCustomerInfo();
  const { data: customer, isError, isFetching, refetch } = query;
  const hasAskedAgain = useRef(false);
  const isIncomplete = customer && !isFetching && !isError && !(customer.email && customer.phone);

  useEffect(() => {
    // Only tried once, because some customers have no phone number.
    if (!isIncomplete || hasAskedAgain.current) return;
    hasAskedAgain.current = true;
    void refetch();
  }, [isIncomplete, refetch]);

  return query;
}
