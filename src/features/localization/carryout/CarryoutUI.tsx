import { type RefObject, useEffect, useRef } from 'react';
import { Image, StyleSheet, type TextInput, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { handleFitMapToCoordinates } from '#/foundation/stores/storeMap';
import type { BottomSheetListHandle } from '#/platform/bottomSheet';
import { useDecision } from '#/platform/experiments';
import type { MapHandle } from '#/platform/map';
import { randomUUID } from '#/platform/randomUUID';
import appStateSelectors from '#/state/appStateSelectors';
import { setIsDeviceLocationLoading, setSessionToken } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { LocalizationImage } from '#/ui/icons/placeMarks';
import type { LocationInput } from '../useHandleLocationData';
import { CarryoutSearchBar } from './CarryoutSearchBar';
import { Map } from './Map';
import { StoreList } from './StoreList';
import type { PickPlace } from './useCarryoutSearchBar';
import { useHandleCarryoutStoreList } from './useHandleCarryoutStoreList';
import { useHandleStoreSearchAndCart } from './useHandleStoreSearchAndCart';
import { UseMyLocationButton } from './UseMyLocationButton';

type CarryoutUIProps = Omit<LocationInput, 'locationData'> & {
  mapRef: RefObject<MapHandle | null>;
  maximizeSheet: () => void;
  /** The sheet has left its lowest point once. */
  isRaised: boolean;
  /** It has also come to rest above it. */
  isMaximized: boolean;
  onInputLayoutComplete: (height: number) => void;
};

/** Finds the store from which the customer picks the order up. */
export function CarryoutUI({
  mapRef,
  setLocationData,
  storeSearchPayload,
  handleLocationTrigger,
  locationIsProvidedByUser,
  showUserLocation,
  userGeo,
  maximizeSheet,
  isRaised,
  isMaximized,
  onInputLayoutComplete,
}: CarryoutUIProps) {
  const dispatch = useCustomDispatch();
  const { logSearch, AnalyticsData } = useAnalytics();
  const inputRef = useRef<TextInput>(null);
  const flatListRef = useRef<BottomSheetListHandle>(null);
  const showingMapAndUmlButton = useAppSelector(appStateSelectors.showingMapAndUmlButtonSelector);
  const isLocating = useAppSelector(appStateSelectors.isDeviceLocationLoadingSelector);
  const [hideCurbside] = useDecision(featureFlags.hideCurbsideFeature, { autoUpdate: true });
  const [{ enabled: scheduleAheadDisabled }] = useDecision(featureFlags.scheduleAheadDisabled, {
    autoUpdate: true,
  });

  const { storeSearchData, loadingStoreResults, searchFailed, ...search } = useHandleStoreSearchAndCart({
    storeSearchPayload,
    locationIsProvidedByUser,
  });
  const { storeFlatList, setStoreFlatList } = useHandleCarryoutStoreList({
    stores: storeSearchData,
    flatListRef,
  });

  const asksForPlace =
    isMaximized && !storeSearchData && !loadingStoreResults && !searchFailed && !isLocating;
  useEffect(() => {
    if (asksForPlace) inputRef.current?.focus();
    else if (loadingStoreResults) inputRef.current?.blur();
  }, [asksForPlace, loadingStoreResults]);

  /** The same place once more is no other search by itself, yet one that is under way may still fail. */
  const repeatUnlessFound = () => {
    if (!storeSearchData) search.searchAgain();
  };

  const useMyLocation = () => {
    logSearch({ search_term: AnalyticsData.GPS });
    dispatch(setIsDeviceLocationLoading(true));
    handleLocationTrigger(repeatUnlessFound);
    maximizeSheet();
    handleFitMapToCoordinates({ stores: storeFlatList, userGeo, mapRef: mapRef.current });
  };

  const pickPlace: PickPlace = (data, detail) => {
    logSearch({ search_term: data.description });
    setLocationData({ data, detail });
    repeatUnlessFound();
    dispatch(setSessionToken(randomUUID()));
  };

  const hasSettled = !loadingStoreResults && !searchFailed;
  const hasStores = storeFlatList.length > 0;

  return (
    <View style={styles.panel}>
      <CarryoutSearchBar
        inputRef={inputRef}
        placeholder="City and State, or ZIP"
        onHeight={onInputLayoutComplete}
        onFocus={maximizeSheet}
        onUseMyLocationPress={useMyLocation}
        onSelectRow={pickPlace}
      />
      {showingMapAndUmlButton && isRaised && (
        <View style={styles.results}>
          {hasSettled && hasStores && (
            <Map
              storeList={storeSearchData ?? storeFlatList}
              selectedStore={search.selectedStore}
              setSelectedStore={search.setSelectedStore}
              storeFlatList={storeFlatList}
              setStoreFlatList={setStoreFlatList}
              showUserLocation={showUserLocation}
              userGeo={userGeo}
              mapRef={mapRef}
            />
          )}
          {hasSettled && !hasStores && !locationIsProvidedByUser && (
            <View style={styles.invitation}>
              <LocalizationImage />
              <UseMyLocationButton handleLocationTrigger={handleLocationTrigger} />
            </View>
          )}
          {hasSettled && !hasStores && locationIsProvidedByUser && (
            <Image source={images.BrevaroBox} style={styles.box} />
          )}
          <StoreList
            loadingStoreResults={loadingStoreResults}
            searchFailed={searchFailed}
            searchAgain={search.searchAgain}
            storeFlatList={storeFlatList}
            locationIsProvidedByUser={locationIsProvidedByUser}
            flatListRef={flatListRef}
            selectedStore={search.selectedStore}
            setSelectedStore={search.setSelectedStore}
            cartLoading={search.cartLoading}
            carryoutFromHereOnPress={search.carryoutFromHereOnPress}
            hideCurbside={hideCurbside}
            scheduleAheadDisabled={scheduleAheadDisabled}
            mapRef={mapRef}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  results: { flex: 1, marginTop: spacing.spaceFour },
  invitation: { alignItems: 'center', gap: spacing.spaceFive, marginTop: spacing.spaceSeven },
  box: { alignSelf: 'center', width: 261, height: 237, marginTop: spacing.spaceFive },
});
