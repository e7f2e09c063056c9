/*
 * Draws marks for warnings, information and states from triangles and circles. AlertTriangleSmall
 * and AlertTriangleWarning are one SmallTriangle in two colours, and the others hold their own
 * shapes. Where a mark has a viewBox, its line width scales with its size; without one a unit is a
 * point.
 */
import { Circle, Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { Canvas } from './Canvas';
import { rounded } from './lines';

type AlertTriangleProps = {
  width?: number;
  height?: number;
  /** Line width; the colour is `color`. */
  stroke?: number;
  color?: string;
};

/**
 * The viewBox is 32 wide, so at the default 16 points the line of 1.25 shows as 0.625. The last
 * stroke, only .0133 long, is the dot of the exclamation mark and needs a round line cap to show
 * as one.
 */
export function AlertTriangle({
  width = 16,
  height = 16,
  stroke = 1.25,
  color = '#131313',
}: AlertTriangleProps) {
  return (
    <Canvas width={width} height={height} viewBox="0 0 32 32">
      <Path
        d="M13.72 5.2a2.64 2.64 0 0 1 4.56 0L29.57 24.03A2.64 2.64 0 0 1 27.29 28H4.71a2.64 2.64 0 0 1-2.28-3.97ZM16 12v5.333M16 22.667h.0133"
        stroke={color}
        strokeWidth={stroke}
        {...rounded}
      />
    </Canvas>
  );
}

export function AlertTriangleSmall() {
  return <SmallTriangle color="#131313" />;
}

export function AlertTriangleWarning() {
  return <SmallTriangle color="#E6740A" />;
}

/**
 * Drawn at about half the coordinates of AlertTriangle and without a viewBox, so its line keeps
 * the full 1.25 points, twice what AlertTriangle shows at the same size.
 */
function SmallTriangle({ color }: { color: string }) {
  return (
    <Canvas width={16} height={16}>
      <Path
        d="M6.86 2.56a1.32 1.32 0 0 1 2.28 0l5.48 9.46A1.32 1.32 0 0 1 13.48 14H2.52a1.32 1.32 0 0 1-1.14-1.98ZM8 6v2.667M8 11.333h.0067"
        stroke={color}
        strokeWidth={1.25}
        {...rounded}
      />
    </Canvas>
  );
}

type InfoCircleProps = { width?: number; height?: number; color?: string };

/**
 * The ring just fits: its radius of 15 plus half the line width of 2 reaches 16, the edge of the
 * viewBox.
 */
export function InfoCircle({ width = 32, height = 32, color = colors.neutral.black900 }: InfoCircleProps) {
  return (
    <Canvas width={width} height={height} viewBox="0 0 32 32">
      <Circle cx={16} cy={16} r={15} stroke={color} strokeWidth={2} />
      <Path d="M16 11h.0133M16 16v5.333" stroke={color} strokeWidth={2} {...rounded} />
    </Canvas>
  );
}

export function SuccessCircle() {
  return (
    <Canvas width={32} height={32} viewBox="0 0 32 32">
      <Circle cx={16} cy={16} r={15} stroke="#131313" strokeWidth={2} />
      <Path d="M23 12 13.375 21 9 16.909" stroke="#131313" strokeWidth={2} {...rounded} />
    </Canvas>
  );
}

/**
 * The even-odd rule turns the tick into a hole in the green disc, so the tick has the colour of
 * the ground behind it.
 */
export function CheckedCircle() {
  return (
    <Canvas width={16} height={16}>
      <Path
        fillRule="evenodd"
        d="M1.054 8a7.386 7 0 1 0 14.772 0 7.386 7 0 1 0-14.772 0ZM12.1 5.7l-.86-.84-4.18 3.74-1.5-1.32-.86.9 2.36 2.12Z"
        fill="#238618"
      />
    </Canvas>
  );
}

/**
 * The outer edge lies 6.375 + 0.625 = 7 from the centre, which leaves 1 point free on all sides.
 */
export function UncheckedCircle() {
  return (
    <Canvas width={16} height={16}>
      <Circle cx={8} cy={8} r={6.375} stroke="#424242" strokeWidth={1.25} />
    </Canvas>
  );
}

export function StoreStatusCircle({ color = '#131313' }: { color?: string }) {
  return (
    <Canvas width={10} height={10} viewBox="0 0 10 10">
      <Circle cx={5} cy={5} r={5} fill={color} />
    </Canvas>
  );
}
