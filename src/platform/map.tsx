import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  Platform,
  type ImageRequireSource,
  type ImageURISource,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import MapView, {
  Marker,
  PROVIDER_GOOGLE,
  type MapStyleElement,
  type UserLocationChangeEvent,
} from 'react-native-maps';

export type Position = { latitude: number; longitude: number };
export type MapBounds = { northEast: Position; southWest: Position };
export type MapRegion = Position & { latitudeDelta: number; longitudeDelta: number };
type MapCamera = {
  center: Position;
  altitude?: number;
  zoom?: number;
  heading: number;
  pitch: number;
};
export type MapStyleRule = MapStyleElement;

export type MapHandle = {
  getMapBoundaries: () => Promise<MapBounds>;
  /** Moves the camera so that all positions are visible, with a margin at each edge. */
  fitToCoordinates: (
    positions: Position[],
    options?: { edgePadding?: Record<'top' | 'right' | 'bottom' | 'left', number>; animated?: boolean },
  ) => void;
  getCamera: () => Promise<MapCamera>;
  animateCamera: (camera: Partial<MapCamera>) => void;
};

export type MapProps = {
  ref?: Ref<MapHandle>;
  /** Shows a fixed region. Without it, the camera is controlled through the ref. */
  region?: MapRegion;
  customMapStyle?: MapStyleRule[];
  showsUserLocation?: boolean;
  followsUserLocation?: boolean;
  onMapReady?: () => void;
  /** Called when the customer drags the map. */
  onPanDrag?: () => void;
  children?: ReactNode;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export type MapMarkerProps = {
  coordinate: Position;
  identifier?: string;
  /** The marker's picture, unless it has children. */
  image?: ImageRequireSource | ImageURISource;
  onPress?: () => void;
  children?: ReactNode;
  testID?: string;
};

/** Markers are drawn above their position, so the topmost one needs some room. */
const roomForMarkers = { top: 25, right: 0, bottom: 0, left: 0 };

export function Map({ ref, followsUserLocation, ...props }: MapProps) {
  const map = useRef<MapView>(null);
  useImperativeHandle(ref, () => map.current as MapHandle);
  const follow = ({ nativeEvent: { coordinate } }: UserLocationChangeEvent) => {
    if (coordinate) map.current?.animateCamera({ center: coordinate });
  };
  return (
    <MapView
      ref={map}
      // Only works on iOS; see `follow` for Android.
      followsUserLocation={followsUserLocation}
      onUserLocationChange={followsUserLocation && Platform.OS === 'android' ? follow : undefined}
      provider={Platform.OS === 'android' ? PROVIDER_GOOGLE : undefined}
      showsMyLocationButton={false}
      zoomControlEnabled
      zoomEnabled
      mapPadding={props.region ? undefined : roomForMarkers}
      // Excluded from session recordings, because maps show where the customer is.
      fsClass="fs-exclude"
      {...props}
    />
  );
}

export function MapMarker({ image, ...props }: MapMarkerProps) {
  return <Marker image={image} tracksViewChanges={false} {...props} />;
}
