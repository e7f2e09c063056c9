import { DiningOccasion, type Store } from 'client-core';
import { type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { takesOrders } from '#/foundation/stores/scheduleAhead';
import { handleSelectedStoreNotInView } from '#/foundation/stores/storeMap';
import { getCarryoutStatus } from '#/foundation/stores/storeStatus';
import { addressText } from '#/foundation/texts/addressText';
import { appCopy } from '#/foundation/texts/copy';
import { BottomSheetFlatList, type BottomSheetListHandle } from '#/platform/bottomSheet';
import type { Decision } from '#/platform/experiments';
import type { MapHandle } from '#/platform/map';
import { useHasPassed } from '#/state/useHasPassed';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';
import { CarryoutListItem } from './CarryoutListItem';
import { searchFailure } from './useHandleStoreSearchAndCart';

type StoreListProps = {
  loadingStoreResults: boolean;
  searchFailed: boolean;
  searchAgain: () => void;
  storeFlatList: Store[];
  /** The customer has named a place or given the phone's position. */
  locationIsProvidedByUser: boolean;
  flatListRef: RefObject<BottomSheetListHandle | null>;
  selectedStore?: Store;
  setSelectedStore: (store: Store) => void;
  cartLoading: boolean;
  carryoutFromHereOnPress: () => void;
  hideCurbside: Pick<Decision, 'enabled'>;
  scheduleAheadDisabled: boolean;
  mapRef: RefObject<MapHandle | null>;
};

const { noStoresFound, tryAnotherZip } = appCopy.localization.storeInfo;

/** What a search for stores has come to. */
export function StoreList(props: StoreListProps) {
  const { bottom } = useSafeAreaInsets();
  const { storeFlatList, flatListRef, selectedStore, scheduleAheadDisabled, mapRef } = props;
  const heights = useRef<number[]>([]);

  if (props.loadingStoreResults) return <Searching />;
  if (props.searchFailed) return <SearchFailed searchAgain={props.searchAgain} />;
  if (storeFlatList.length === 0) return props.locationIsProvidedByUser ? <NoStores /> : null;

  const choose = (store: Store) => {
    props.setSelectedStore(store);
    void handleSelectedStoreNotInView(store, storeFlatList, mapRef.current);
  };

  const scrollToOpened = (index: number, selected: boolean) => {
    if (!selected) return;
    const offset = heights.current.slice(0, index).reduce((sum, height) => sum + height, 0);
    flatListRef.current?.scrollToOffset({ offset, animated: true });
  };

  return (
    <BottomSheetFlatList
      ref={flatListRef}
      testID="CarryoutFlatList"
      fsClass={FsClasses.unmask}
      style={styles.list}
      data={storeFlatList}
      keyExtractor={({ storeId }: Store) => storeId}
      contentContainerStyle={{ paddingBottom: bottom + spacing.spaceFive }}
      renderItem={({ item: store, index }: { item: Store; index: number }) => {
        const { status, color } = getCarryoutStatus(store, scheduleAheadDisabled);
        return (
          <CarryoutListItem
            testID={String(index + 1)}
            index={index}
            addressStreet={store.address1}
            addressLocation={addressText(store.city, store.state, store.postalCode)}
            storeDistance={distanceOf(store)}
            storeStatus={status}
            storeStatusColor={color}
            canCarryout={takesOrders(store, DiningOccasion.CARRYOUT, scheduleAheadDisabled)}
            selected={selectedStore?.storeId === store.storeId}
            cartLoading={props.cartLoading}
            hideCurbsideAndLane={props.hideCurbside.enabled}
            storeMetadata={store.metadata}
            onPress={() => choose(store)}
            onCarryoutFromHerePress={props.carryoutFromHereOnPress}
            onItemLayout={(height, position) => {
              heights.current[position] = height;
            }}
            openCardAnimationCallback={scrollToOpened}
          />
        );
      }}
    />
  );
}

/** "9.0 mi" */
function distanceOf({ distance }: Store): string {
  return distance?.value ? `${Number(distance.value).toFixed(1)} ${distance.unit}` : '';
}

function Searching() {
  const isSlow = useHasPassed(5000);
  return (
    <View style={styles.notice}>
      <CustomSpinner size="large" style={styles.spinner} />
      {isSlow && (
        <Typography.LargeParagraph style={styles.text}>
          Still looking. This takes longer than usual.
        </Typography.LargeParagraph>
      )}
    </View>
  );
}

function NoStores() {
  return (
    <View style={styles.notice}>
      <Typography.HeaderTwo style={styles.title}>{noStoresFound}</Typography.HeaderTwo>
      <Typography.LargeParagraph style={styles.text}>{tryAnotherZip}</Typography.LargeParagraph>
    </View>
  );
}

function SearchFailed({ searchAgain }: { searchAgain: () => void }) {
  return (
    <View style={styles.notice}>
      <Typography.HeaderTwo style={styles.title}>{searchFailure}</Typography.HeaderTwo>
      <Typography.LargeParagraph style={styles.text}>
        Check your connection and try again.
      </Typography.LargeParagraph>
      <Button
        title="Try Again"
        buttonType={ButtonType.Secondary}
        onPress={searchAgain}
        containerStyle={styles.again}
        testID="SearchAgainButton"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  spinner: { marginVertical: spacing.spaceFive },
  notice: { alignItems: 'center', paddingTop: spacing.spaceSix, paddingHorizontal: spacing.spaceSix },
  title: { textAlign: 'center', color: colors.primary.red700 },
  text: { marginTop: spacing.spaceOne, textAlign: 'center' },
  again: { marginTop: spacing.spaceFive },
});
