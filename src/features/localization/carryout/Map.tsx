import type { Store } from 'client-core';
import { type RefObject, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '#/foundation/look/images';
import { osType } from '#/foundation/osType';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { handleFitMapToCoordinates } from '#/foundation/stores/storeMap';
import { testIds } from '#/foundation/texts/testIds';
import { type MapHandle, MapMarker, Map as MapView } from '#/platform/map';
import { showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import { setMapIsCenteredOnUser } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import type { UserGeo } from './carryoutSearch';
import { mapStyle } from './mapStyle';
import { MapZoomButtons } from './MapZoomButtons';

type MapProps = {
  /** All stores of the search. */
  storeList: Store[];
  selectedStore?: Store;
  setSelectedStore: (store: Store) => void;
  /** Those in the list under the map. */
  storeFlatList: Store[];
  setStoreFlatList: (stores: Store[]) => void;
  userGeo: UserGeo;
  showUserLocation: boolean;
  mapRef: RefObject<MapHandle | null>;
};

const farAway = 50;

/** The stores that were found, with the chosen one marked. */
export function Map({
  storeList,
  selectedStore,
  setSelectedStore,
  storeFlatList,
  setStoreFlatList,
  userGeo,
  showUserLocation,
  mapRef,
}: MapProps) {
  const dispatch = useCustomDispatch();
  const mapIsCenteredOnUser = useAppSelector(appStateSelectors.mapIsCenteredOnUserSelector);

  useEffect(() => tellIfFarAway(storeList[0]), [storeList]);

  const choose = (store: Store) => {
    const isListed = storeFlatList.some(({ storeId }) => storeId === store.storeId);
    if (!isListed) setStoreFlatList([...storeFlatList, store]);
    setSelectedStore(store);
  };

  return (
    <View testID={testIds.localizationSheet.mapContainer} fsClass={FsClasses.unmask} style={styles.container}>
      <MapView
        ref={mapRef}
        testID={testIds.localizationSheet.mapView}
        style={styles.map}
        customMapStyle={mapStyle}
        showsUserLocation={showUserLocation}
        followsUserLocation={Boolean(mapIsCenteredOnUser)}
        onMapReady={() =>
          handleFitMapToCoordinates({ stores: storeList.slice(0, 5), userGeo, mapRef: mapRef.current })
        }
        onPanDrag={() => {
          if (mapIsCenteredOnUser) dispatch(setMapIsCenteredOnUser(false));
        }}
      >
        {storeList.map((store) => {
          const { storeId, latitude, longitude } = store;
          if (!latitude || !longitude) return null;
          const isSelected = storeId === selectedStore?.storeId;
          return (
            <MapMarker
              // A marker is drawn once: with another picture it is another marker.
              key={`${storeId} ${isSelected}`}
              testID={testIds.localizationSheet.mapMarker}
              identifier={storeId}
              coordinate={{ latitude: Number(latitude), longitude: Number(longitude) }}
              image={isSelected ? images.MarkerSelected : images.MarkerNotSelected}
              onPress={() => choose(store)}
            />
          );
        })}
      </MapView>
      {osType.isIos() && <MapZoomButtons mapRef={mapRef} />}
    </View>
  );
}

/** The nearest store of the last search: the map comes and goes, but its distance is told once. */
let lastNearest = '';

function tellIfFarAway({ storeId, distance }: Partial<Store> = {}): void {
  const miles = distance?.value ?? '';
  const nearest = `${storeId} ${miles}`;
  if (nearest === lastNearest) return;
  lastNearest = nearest;
  if (!(parseFloat(miles) >= farAway)) return;
  showToast({
    type: 'info',
    text1: '50 miles exceeded',
    text2: 'There are no nearby stores within 50 miles of your location',
  });
}

const styles = StyleSheet.create({ container: { height: 200 }, map: { flex: 1 } });
