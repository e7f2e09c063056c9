import type { RefObject } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { variables } from '#/foundation/settings/variables';
import type { MapHandle } from '#/platform/map';
import { Minus, Plus } from '#/ui/icons/controlGlyphs';

/** For the map of iOS, which has none of its own. */
export function MapZoomButtons({ mapRef }: { mapRef: RefObject<MapHandle | null> }) {
  const zoom = async (factor: number) => {
    const camera = await mapRef.current?.getCamera();
    if (!camera) return;
    const { altitude } = camera;
    mapRef.current?.animateCamera(altitude ? { ...camera, altitude: altitude * factor } : camera);
  };
  return (
    <View style={styles.box}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Zoom in"
        style={styles.button}
        onPress={() => void zoom(variables.APPLE_MAPS_ZOOM_IN)}
      >
        <Plus />
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Zoom out"
        style={styles.button}
        onPress={() => void zoom(variables.APPLE_MAPS_ZOOM_OUT)}
      >
        <Minus />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    borderRadius: 4,
    backgroundColor: colors.neutralUtility.white,
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36 },
});
