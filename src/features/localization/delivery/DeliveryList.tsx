import type { CustomerAddress } from 'client-core';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/foundation/look/spacing';
import { BottomSheetScrollView } from '#/platform/bottomSheet';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { DeliveryAddressListItem } from './DeliveryAddressListItem';

/** The customer's saved addresses, the primary one first. */
export function DeliveryList({
  onFirstItemLayoutHeight,
}: {
  onFirstItemLayoutHeight: (height: number) => void;
}) {
  const { bottom } = useSafeAreaInsets();
  const { data: customer, isFetching } = useGetCustomerInfo();
  const storeIsOpening = useAppSelector(appStateSelectors.storeIsOpeningSelector);
  const [selectedIndex, setSelectedIndex] = useState(0);
  // Unmounts the cards while the addresses reload, so that changed ones check again whether a store delivers there.
  if (isFetching) return <CustomSpinner style={styles.spinner} />;
  if (!customer?.customerAddresses?.length) return null;

  return (
    <BottomSheetScrollView
      nestedScrollEnabled
      contentContainerStyle={{ paddingBottom: bottom + spacing.spaceFive }}
    >
      {primaryFirst(customer.customerAddresses).map((address, index) => (
        <DeliveryAddressListItem
          key={address.addressId ?? address.customerAddressId ?? index}
          id={String(index)}
          data={address}
          selected={index === selectedIndex}
          onCardPress={() => {
            // The selection can't change while a store is being opened.
            if (!storeIsOpening) setSelectedIndex(index);
          }}
          {...(index === 0 && {
            onLayout: ({ nativeEvent: { layout } }) => {
              if (layout.height > 0) onFirstItemLayoutHeight(layout.height);
            },
          })}
        />
      ))}
    </BottomSheetScrollView>
  );
}

const primaryFirst = (addresses: CustomerAddress[]) => [
  ...addresses.filter(({ isDefault }) => isDefault),
  ...addresses.filter(({ isDefault }) => !isDefault),
];

const styles = StyleSheet.create({ spinner: { flex: 1 } });
