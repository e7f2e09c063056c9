/*
 * Draws a calendar with a clock and a stopwatch in two sizes, the latter both from one path.
 */
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { Canvas } from './Canvas';
import { rounded } from './lines';

/**
 * The clock's white disc must follow the calendar, whose lower right corner it hides.
 */
export function ScheduleAhead() {
  return (
    <Canvas width={25} height={24} viewBox="0 0 25 24">
      <G stroke="#424242" strokeWidth={1.25} {...rounded}>
        <Rect x={2} y={3.51} width={17.49} height={16.61} rx={1.9} />
        <Path d="M6.92 2v4.03M14.57 2v4.03M2 9.05h17.49" />
        <Circle cx={18.85} cy={17.86} r={5.03} fill="white" />
        <Path d="M19.11 16.26v2.14l1.43.71" />
      </G>
    </Canvas>
  );
}

/**
 * The black shape covers the inner half of the grey stroke, so only 0.375 of its 0.75 shows as a
 * rim.
 */
export function StopWatch() {
  return (
    <Canvas width={55} height={60} viewBox="0 0 55 60">
      <Path d={STOPWATCH} stroke="#F3F3F3" strokeWidth={0.75} />
      <Path d={STOPWATCH} fill="black" />
      <Ellipse cx={29.61} cy={35} rx={2.96} ry={3} fill="#E21216" />
    </Canvas>
  );
}

/**
 * The stroke shrinks with the path, from 0.64 to about 0.25.
 */
export function StopWatchSmall() {
  return (
    <Canvas width={23} height={24} viewBox="0 0 23 24">
      <Path
        d={STOPWATCH}
        transform="translate(.562 .62) scale(.3977 .3793)"
        fill="#424242"
        stroke="#424242"
        strokeWidth={0.64}
      />
    </Canvas>
  );
}

/**
 * Each `m` after a `z` counts from the start of the shape just closed, so moving one shape moves
 * all later ones. The small ring's inner circle runs against its outer one, which keeps it open
 * under the default fill rule.
 */
const STOPWATCH =
  'M10.68 20.21a24.02 24.02 0 1 1 0 29.58 1.56 1.56 0 0 1 2.46-1.92 20.9 20.9 0 1 0 0-25.74 1.56 1.56 0 0 1-2.46-1.92z m6.77 3.05a16.9 16.9 0 1 1 0 23.48 1.15 1.15 0 0 1 1.66-1.6 14.6 14.6 0 1 0 0-20.28 1.15 1.15 0 0 1-1.66-1.6z m10.45-14.06h3.4v3h-3.4z m-2.8-3.7a4.5 4.5 0 1 1 9 0 4.5 4.5 0 1 1-9 0z m2.5 0a2 2 0 1 0 4 0 2 2 0 1 0-4 0z m20.8 6.9l3.4 3.4a1.7 1.7 0 0 1-2.4 2.4l-3.4-3.4a1.7 1.7 0 0 1 2.4-2.4z m-2.88 7.07l2.3-4.7a1.2 1.2 0 0 1 2.16 1.06l-2.3 4.7a1.2 1.2 0 0 1-2.16-1.06z m-42.92 5.58l8.8 0a1.55 1.55 0 0 1 0 3.1l-8.8 0a1.55 1.55 0 0 1 0-3.1z m4.6 8.4l7.8 0a1.55 1.55 0 0 1 0 3.1l-7.8 0a1.55 1.55 0 0 1 0-3.1z m-4.6 8.4l8.8 0a1.55 1.55 0 0 1 0 3.1l-8.8 0a1.55 1.55 0 0 1 0-3.1z m25.95-7.91l8.99-9a1.5 1.5 0 0 1 2.12 2.12l-8.99 9a1.5 1.5 0 0 1-2.12-2.12z';
