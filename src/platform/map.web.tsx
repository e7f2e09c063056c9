import { createContext, use, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type GestureResponderEvent } from 'react-native';
import type { MapBounds, MapMarkerProps, MapProps, MapRegion, Position } from '#/platform/map';

type Size = { width: number; height: number };
type Place = (position: Position) => { left: number; top: number };

const country: MapRegion = { latitude: 39, longitude: -96, latitudeDelta: 28, longitudeDelta: 60 };
const PlaceOnMap = createContext<Place>(() => ({ left: 0, top: 0 }));

/** A simple drawing instead of a map. It has no streets, but its markers behave as on the phone. */
export function Map(props: MapProps) {
  const {
    ref,
    showsUserLocation = false,
    followsUserLocation,
    onMapReady,
    onPanDrag,
    children,
    testID,
    style,
  } = props;
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const [moved, setMoved] = useState(country);
  const [grip, setGrip] = useState({ x: 0, y: 0, region: moved });
  const user = useUserPosition(showsUserLocation);
  const region = props.region ?? (followsUserLocation ? { ...moved, ...user } : moved);
  const place = placer(region, size);
  const frame = useDragsOfItsOwn();

  useImperativeHandle(ref, () => ({
    getMapBoundaries: async () => boundsOf(region),
    fitToCoordinates(positions, { edgePadding } = {}) {
      if (positions.length > 0) setMoved(regionAround(positions, size, edgePadding));
    },
    getCamera: async () => ({
      center: region,
      zoom: Math.log2(360 / region.longitudeDelta),
      heading: 0,
      pitch: 0,
    }),
    animateCamera: ({ center }) => setMoved({ ...region, ...center }),
  }));

  const isSized = size.width > 0;
  const ready = useEffectEvent(() => onMapReady?.());
  useEffect(() => {
    if (isSized) ready();
  }, [isSized]);

  const drag = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    onPanDrag?.();
    setMoved({
      ...grip.region,
      longitude: grip.region.longitude - ((pageX - grip.x) / size.width) * grip.region.longitudeDelta,
      latitude: grip.region.latitude + ((pageY - grip.y) / size.height) * grip.region.latitudeDelta,
    });
  };
  const zoom = (factor: number) => () =>
    setMoved({
      ...region,
      latitudeDelta: region.latitudeDelta * factor,
      longitudeDelta: region.longitudeDelta * factor,
    });

  return (
    <View
      ref={frame}
      testID={testID}
      style={[styles.map, style]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      onMoveShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent: { pageX, pageY } }) => setGrip({ x: pageX, y: pageY, region })}
      onResponderMove={drag}
    >
      <View style={[styles.road, { top: '35%', transform: [{ rotate: '-8deg' }] }]} />
      <View style={[styles.road, { top: '70%', transform: [{ rotate: '24deg' }] }]} />
      {!props.region && (
        <View style={styles.zoom}>
          <Pressable accessibilityLabel="Zoom in" onPress={zoom(0.5)}>
            <Text style={styles.zoomSign}>+</Text>
          </Pressable>
          <Pressable accessibilityLabel="Zoom out" onPress={zoom(2)}>
            <Text style={styles.zoomSign}>−</Text>
          </Pressable>
        </View>
      )}
      <PlaceOnMap value={place}>{children}</PlaceOnMap>
      {user && <View testID="UserPosition" style={[styles.user, place(user)]} />}
    </View>
  );
}

/** Keeps a sheet around the map from moving with it, as the phone's map does. */
function useDragsOfItsOwn() {
  const frame = useRef<View>(null);
  useEffect(() => {
    const element = frame.current;
    // Tests have no HTML.
    if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return;
    const keep = (event: PointerEvent) => event.stopPropagation();
    element.addEventListener('pointerdown', keep);
    return () => element.removeEventListener('pointerdown', keep);
  }, []);
  return frame;
}

/** Drawn so that its bottom tip is at the position. */
export function MapMarker({ coordinate, image, identifier, onPress, children, testID }: MapMarkerProps) {
  const place = use(PlaceOnMap);
  return (
    <Pressable testID={testID} id={identifier} onPress={onPress} style={[styles.marker, place(coordinate)]}>
      {children ?? <Image source={image} style={styles.markerImage} resizeMode="contain" />}
    </Pressable>
  );
}

function placer(region: MapRegion, { width, height }: Size): Place {
  return ({ latitude, longitude }) => ({
    left: (0.5 + (longitude - region.longitude) / region.longitudeDelta) * width,
    top: (0.5 - (latitude - region.latitude) / region.latitudeDelta) * height,
  });
}

function boundsOf({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion): MapBounds {
  return {
    northEast: { latitude: latitude + latitudeDelta / 2, longitude: longitude + longitudeDelta / 2 },
    southWest: { latitude: latitude - latitudeDelta / 2, longitude: longitude - longitudeDelta / 2 },
  };
}

const noPadding = { top: 0, right: 0, bottom: 0, left: 0 };
/** Markers are drawn above their position, so the topmost one needs some room. */
const roomForMarkers = 25;

function regionAround(positions: Position[], { width, height }: Size, padding = noPadding): MapRegion {
  const latitudes = positions.map(({ latitude }) => latitude);
  const longitudes = positions.map(({ longitude }) => longitude);
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
  const [west, east] = [Math.min(...longitudes), Math.max(...longitudes)];
  const widen = (span: number, room: number, margins: number) =>
    (Math.max(span, 0.01) * room) / Math.max(room - margins, 1);
  const latitudeDelta = widen(north - south, height || 1, padding.top + padding.bottom + roomForMarkers);
  return {
    latitude: (south + north) / 2 + (latitudeDelta * roomForMarkers) / 2 / (height || 1),
    longitude: (west + east) / 2,
    latitudeDelta,
    longitudeDelta: widen(east - west, width || 1, padding.left + padding.right),
  };
}

function useUserPosition(isWanted: boolean) {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    if (!isWanted || !navigator.geolocation) return;
    const watch = navigator.geolocation.watchPosition(({ coords: { latitude, longitude } }) =>
      setPosition({ latitude, longitude }),
    );
    return () => navigator.geolocation.clearWatch(watch);
  }, [isWanted]);
  return isWanted ? position : undefined;
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: '#F3EDDC' },
  road: { position: 'absolute', left: '-10%', width: '120%', height: 10, backgroundColor: '#FFFFFF' },
  marker: { position: 'absolute', transform: [{ translateX: '-50%' }, { translateY: '-100%' }] },
  markerImage: { width: 32, height: 40 },
  user: {
    position: 'absolute',
    width: 16,
    height: 16,
    margin: -8,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: '#FFFFFF',
    backgroundColor: '#1A73E8',
  },
  /** Above the markers. */
  zoom: { position: 'absolute', zIndex: 1, right: 8, bottom: 8, backgroundColor: '#FFFFFF' },
  zoomSign: { width: 32, lineHeight: 32, fontSize: 20, textAlign: 'center' },
});
