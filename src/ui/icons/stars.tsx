/*
 * Builds star drawings in layers from a single path: one star fitted into a box, a cluster of
 * three such stars, and icons that put either on a canvas. The single star and the cluster are
 * exported without a canvas so that other drawings can include them.
 */
import { G, Path } from 'react-native-svg';
import { type BoxProps, intoBox } from './BrandMark';
import { Canvas } from './Canvas';

const GOLD = '#E4D091';

/** One five-point star with soft corners, in a box of 20 x 19.4. */
const STAR =
  'M9.31 0.79q0.69-1.57 1.38 0l2.31 5.27q0.11 0.26 0.39 0.29l5.65 0.61q1.68 0.18 0.42 1.33l-4.21 3.87q-0.21 0.19-0.15 0.47l1.17 5.66q0.35 1.68-1.11 0.82l-4.92-2.89q-0.24-0.14-0.48 0l-4.92 2.89q-1.46 0.86-1.11-0.82l1.17-5.66q0.06-0.28-0.15-0.47l-4.21-3.87q-1.26-1.15 0.42-1.33l5.65-0.61q0.28-0.03 0.39-0.29z';

type StarShapeProps = BoxProps & { color: string; outline?: string };

export function StarShape({ color, outline, ...box }: StarShapeProps) {
  // Without an outline both stroke props stay undefined. With one, the 2.4 counts in the star's
  // own units and shrinks with it: about 1.5 in a box 12.9 wide.
  return (
    <Path
      d={STAR}
      transform={intoBox(box, 20, 19.4)}
      fill={color}
      stroke={outline}
      strokeWidth={outline ? 2.4 : undefined}
    />
  );
}

/** The programme's three stars, in their design of 14 x 13. */
export function StarCluster({ color, transform }: { color: string; transform?: string }) {
  return (
    <G transform={transform}>
      <StarShape x={0.4} y={1} width={6.2} height={6.4} color={color} />
      <StarShape x={9} y={1.5} width={4.7} height={4.6} color={color} />
      <StarShape x={5.5} y={7.6} width={4.3} height={4.45} color={color} />
    </G>
  );
}

type StarProps = { size?: number; color?: string };

/**
 * The star is a little smaller than `size`, 18.6 wide at the default of 20.
 */
export function Star({ size = 20, color = GOLD }: StarProps) {
  return (
    <Canvas width={size} height={size} viewBox="0 0 20 19">
      <StarShape x={0.9} y={0.7} width={18.6} height={18.15} color={color} />
    </Canvas>
  );
}

export function VellRewards() {
  return <VellRewardsStars width={14} height={13} />;
}

/** The stars keep their size; width and height only set the room that they take. */
export function VellRewardsStars({ width, height }: { width: number; height: number }) {
  // The view box repeats the canvas size, so a unit stays a point: at 28 by 26 the cluster fills
  // only the upper left quarter.
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <StarCluster color={GOLD} />
    </Canvas>
  );
}

/**
 * The transform enlarges the 14 by 13 cluster to about 23.2 by 21.2, which fits the 24-unit box.
 */
export function StarsIcon({ fill = '#000' }: { fill?: string }) {
  return (
    <Canvas width={24} height={24} viewBox="0 0 24 24">
      <StarCluster color={fill} transform="translate(.34 1.37) scale(1.654 1.629)" />
    </Canvas>
  );
}
