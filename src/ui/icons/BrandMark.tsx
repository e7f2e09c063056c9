import { G, Path } from 'react-native-svg';

/** A slice of pizza on its side, flying like a pennant, in a box of 40 x 10. */
const SLICE =
  'M2.3 0A2.3 2.3 0 0 0 0 2.3v5.4A2.3 2.3 0 0 0 4.6 7.7V2.3A2.3 2.3 0 0 0 2.3 0Z' +
  'M6 1.25A1.1 1.1 0 0 1 7.3.17L38.9 4.1a.91.91 0 0 1 0 1.8L7.3 9.83A1.1 1.1 0 0 1 6 8.75Z' +
  'M8.3 6.3a2.1 2.1 0 1 0 4.2 0 2.1 2.1 0 1 0-4.2 0ZM14.3 3.7a1.7 1.7 0 1 0 3.4 0 1.7 1.7 0 1 0-3.4 0ZM19.8 5.9a1.5 1.5 0 1 0 3 0 1.5 1.5 0 1 0-3 0ZM26.3 4.5a1.1 1.1 0 1 0 2.2 0 1.1 1.1 0 1 0-2.2 0Z';

export type BoxProps = { x: number; y: number; width: number; height: number };

/** The chain's red mark, stretched into the given box. */
export function BrandMark({ color, ...box }: BoxProps & { color: string }) {
  return (
    <G transform={intoBox(box, 40, 10)}>
      <Path d={SLICE} fillRule="evenodd" fill={color} />
    </G>
  );
}

/** Lays a figure drawn in `designWidth` x `designHeight` into a box of its canvas. */
export function intoBox(
  { x, y, width, height }: BoxProps,
  designWidth: number,
  designHeight: number,
): string {
  return `translate(${x} ${y}) scale(${width / designWidth} ${height / designHeight})`;
}
