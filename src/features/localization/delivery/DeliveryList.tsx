import type { CustomerAddress } from 'client-core';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/foundation/look/spacing';
import { BottomSheetScrollView, type BottomSheetScrollHandle } from '#/platform/bottomSheet';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { DeliveryAddressListItem, heightOf } from './DeliveryAddressListItem';
import { idOf } from './saveAddress';

/** The customer's saved addresses, the primary one first. */
export function DeliveryList({
  onFirstItemLayoutHeight,
}: {
  onFirstItemLayoutHeight: (height: number) => void;
}) {
  const { bottom } = useSafeAreaInsets();
  const { data: customer, isFetching } = useGetCustomerInfo();
  const storeIsOpening = useAppSelector(appStateSelectors.storeIsOpeningSelector);
  const [openedId, setOpenedId] = useState('');
  const scroll = useRef<BottomSheetScrollHandle>(null);
  // Unmounts the cards while the addresses reload, so that changed ones check again whether a store delivers there.
  if (isFetching) return <CustomSpinner style={styles.spinner} />;
  if (!customer?.customerAddresses?.length) return null;

  const addresses = primaryFirst(customer.customerAddresses);
  const ids = addresses.map((address, index) => idOf(address) ?? `${index}`);
  // An edited address may have moved up, or gone.
  const selectedIndex = Math.max(0, ids.indexOf(openedId));
  const open = (index: number) => {
    setOpenedId(ids[index] ?? '');
    // The buttons of a card at the lower edge would open out of sight.
    const y = addresses.slice(0, index).reduce((sum, address) => sum + heightOf(address), 0);
    scroll.current?.scrollTo({ y, animated: true });
  };

  return (
    <BottomSheetScrollView
      ref={scroll}
      nestedScrollEnabled
      style={unanchored}
      contentContainerStyle={{ paddingBottom: bottom + spacing.spaceFive }}
    >
      {addresses.map((address, index) => (
        <DeliveryAddressListItem
          key={ids[index]}
          id={String(index)}
          data={address}
          selected={index === selectedIndex}
          onCardPress={() => {
            // The selection can't change while a store is being opened.
            if (!storeIsOpening) open(index);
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

/** A browser would scroll back by the height of a card that closes further up. */
const unanchored = { flexShrink: 1, overflowAnchor: 'none' } as const;
