import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Map } from '#/platform/map';
import { mapStyle } from './carryout/mapStyle';

type MapCarryoutEtaProps = {
  /** Decimal degrees. */
  latitude: string;
  longitude: string;
  testID?: string;
  /** Markers. */
  children?: ReactNode;
};

/** A small fixed map of the place where an order is picked up. */
export function MapCarryoutEta({ latitude, longitude, testID, children }: MapCarryoutEtaProps) {
  return (
    <View fsClass={FsClasses.unmask} style={styles.container}>
      <Map
        testID={testID}
        style={styles.map}
        customMapStyle={mapStyle}
        showsUserLocation
        region={{
          latitude: Number(latitude),
          longitude: Number(longitude),
          latitudeDelta: 0.015,
          longitudeDelta: 0.0121,
        }}
      >
        {children}
      </Map>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { height: 154, marginVertical: 20, backgroundColor: colors.neutral.black200 },
  map: { flex: 1 },
});
