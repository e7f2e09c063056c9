import { G, Path } from 'react-native-svg';

/** A pizza in the air, seen from its edge: rim, filling and pepperoni, in a box of 40 x 10. */
const PIZZA =
  'M0 5a20 5 0 1 0 40 0 20 5 0 1 0-40 0ZM3.4 5a16.6 3.7 0 1 0 33.2 0 16.6 3.7 0 1 0-33.2 0ZM5.1 5a14.9 3 0 1 0 29.8 0 14.9 3 0 1 0-29.8 0Z' +
  'M9.3 4.6a2.3 0.85 0 1 0 4.6 0 2.3 0.85 0 1 0-4.6 0ZM15.9 3.4a2.3 0.85 0 1 0 4.6 0 2.3 0.85 0 1 0-4.6 0ZM23.7 3.9a2.3 0.85 0 1 0 4.6 0 2.3 0.85 0 1 0-4.6 0ZM14.3 6.5a2.3 0.85 0 1 0 4.6 0 2.3 0.85 0 1 0-4.6 0ZM21.5 6.2a2.3 0.85 0 1 0 4.6 0 2.3 0.85 0 1 0-4.6 0Z';

export type BoxProps = { x: number; y: number; width: number; height: number };

/** The chain's red mark, stretched into the given box. */
export function BrandMark({ color, ...box }: BoxProps & { color: string }) {
  return (
    <G transform={intoBox(box, 40, 10)}>
      <Path d={PIZZA} fillRule="evenodd" fill={color} />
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
