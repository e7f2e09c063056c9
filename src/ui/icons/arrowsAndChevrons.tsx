/*
 * Draws arrows and chevrons as open strokes, and the refresh sign as a filled outline.
 */
import { Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { Canvas } from './Canvas';
import { rounded } from './lines';

export function ArrowLeft({ color = '#ffffff' }: { color?: string }) {
  return (
    <Canvas width={16} height={16}>
      <Path d="M14 8H2M8 14 2 8 8 2" stroke={color} strokeWidth={2} {...rounded} />
    </Canvas>
  );
}

export function ArrowRight() {
  return (
    <Canvas width={20} height={20}>
      <Path d="M3 10h14M10 17l7-7-7-7" stroke="#424242" strokeWidth={1.5} {...rounded} />
    </Canvas>
  );
}

/** `width` is a decimal number as text; the height follows from it. */
export function DownChevron({ width = '14' }: { width?: string }) {
  // 0.571 is 8 / 14 rounded, the ratio of the viewBox: '14' gives a height of 7.994 and '28' one
  // of 15.988. Text that does not begin with a number would give NaN.
  return (
    <Canvas width={width} height={String(Number.parseFloat(width) * 0.571)} viewBox="0 0 14 8">
      <Path d="M13 1 7 7 1 1" stroke="#424242" strokeWidth={1.25} {...rounded} />
    </Canvas>
  );
}

export function RightChevron() {
  return (
    <Canvas width={16} height={16} viewBox="0 0 16 16">
      <Path d="m5 2 6 6-6 6" stroke="#424242" strokeWidth={1.25} {...rounded} />
    </Canvas>
  );
}

/**
 * The second half is the first turned by 180 degrees around 12,12, so matching points add up to
 * 24, as 10,4.25 and 14,19.75 do. Change both halves together.
 */
export function RefreshIcon() {
  return (
    <Canvas width={24} height={24} viewBox="0 0 24 24">
      <Path
        d="M10 4.25v2.08A6 6 0 0 0 8 16.47V14h2v6H4v-2h2.71A8 8 0 0 1 10 4.25ZM14 19.75v-2.08A6 6 0 0 0 16 7.53V10h-2V4h6v2h-2.71A8 8 0 0 1 14 19.75Z"
        fill={colors.primary.red700}
      />
    </Canvas>
  );
}
