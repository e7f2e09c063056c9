/*
 * Draws payment marks as vectors on a shared canvas. One takes any SVG props, one only a colour, a
 * stroke width and a size, and one has a fixed look.
 */
import { G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { BrandMark, intoBox } from './BrandMark';
import { Canvas } from './Canvas';
import { stackedWordmark } from './lettering';
import { rounded } from './lines';
import { applePayLettering } from './paymentOutlines';

/**
 * The caller's props come last and replace a default whole: a `style` of its own drops the -2.5
 * margin.
 */
export function ApplePay(props: SvgProps) {
  return (
    <Canvas
      width={42.5}
      height={27.5}
      viewBox="0 0 51 34"
      style={{ marginLeft: -2.5 }}
      accessibilityLabel="Apple Pay Logo"
      accessibilityHint="Apple Pay Logo"
      {...props}
    >
      <Rect width={51} height={33.55} rx={5.4} fill="#000" />
      <Rect x={1.1} y={1.1} width={48.8} height={31.35} rx={4.3} fill="#fff" />
      <Path d={applePayLettering} fill="#000" />
    </Canvas>
  );
}

type CardIconProps = { color?: string; strokeWidth?: number; pixelSize?: number };

/**
 * The stroke width counts in the 24-unit view box and grows with the size: 1.75 at 27 is drawn
 * about 1.97 wide.
 */
export function CardIcon({
  color = colors.neutral.black900,
  strokeWidth = 1.75,
  pixelSize = 27,
}: CardIconProps) {
  return (
    <Canvas width={pixelSize} height={pixelSize} viewBox="0 0 24 24">
      <G stroke={color} strokeWidth={strokeWidth} {...rounded}>
        <Rect x={3} y={5} width={18} height={14} rx={1.6} ry={1.75} />
        <Path d="M3 10h18" />
      </G>
    </Canvas>
  );
}

/**
 * The half-unit inset leaves room for the outer half of the border: 0.5 + 34 + 0.5 gives 35.
 */
export function GiftCard() {
  return (
    <Canvas width={35} height={23}>
      <Rect x={0.5} y={0.5} width={34} height={21.222} rx={4.5} fill="#000" stroke="#131313" />
      <BrandMark x={8.1} y={4.6} width={17.9} height={4} color="#E21216" />
      <Path
        d={stackedWordmark}
        transform={intoBox({ x: 10.2, y: 8.9, width: 14.1, height: 8.8 }, 100, 68)}
        fill="#fff"
      />
    </Canvas>
  );
}
