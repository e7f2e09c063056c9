import { StyleSheet, View } from 'react-native';
import { shadows } from '#/foundation/look/shadows';
import { MapMarker } from '#/platform/map';
import { SelectedLocation } from '#/ui/icons/placeMarks';

type MapMarkerStaticProps = {
  /** Decimal degrees. */
  latitude: string;
  longitude: string;
  identifier?: string;
  testID?: string;
};

export function MapMarkerStatic({ latitude, longitude, ...marker }: MapMarkerStaticProps) {
  return (
    <MapMarker coordinate={{ latitude: Number(latitude), longitude: Number(longitude) }} {...marker}>
      <View style={styles.glow}>
        <SelectedLocation />
      </View>
    </MapMarker>
  );
}

const styles = StyleSheet.create({
  glow: { padding: 10, borderRadius: 50, ...shadows.redGlow, shadowColor: '#ef3e42', shadowRadius: 10 },
});
