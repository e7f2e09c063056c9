import type { MapStyleRule } from '#/platform/map';

/** Warm colours and pale roads, so that the markers stand out. */
export const mapStyle: MapStyleRule[] = (
  [
    ['landscape', '#FFBB00', 43.4, 37.6],
    ['road.highway', '#FFC200', -61.8, 45.6],
    ['road.arterial', '#FF0300', -100, 51.2],
    ['road.local', '#FF0300', -100, 52],
    ['water', '#0078FF', -13.2, 2.4],
    ['poi', '#00FF6A', -1.099, 11.2],
  ] as const
).map(([featureType, hue, saturation, lightness]) => ({
  featureType,
  stylers: [{ hue }, { saturation }, { lightness }, { gamma: 1 }],
}));
