/*
 * Draws two larger pictures, a diamond and a cake with candles, in fixed sizes and colours. Both
 * are built in layers: coloured areas come first and black lines go over them, so the order of the
 * elements matters.
 */
import { G, Path, Rect } from 'react-native-svg';
import { Canvas } from './Canvas';
import { rounded } from './lines';

/**
 * The last path of the group draws the inner edges over the white, grey and red facets. It names
 * no fill and inherits none from the canvas; with a fill it would cover them.
 */
export function Diamond() {
  return (
    <Canvas width={66} height={59} viewBox="0 0 66 59">
      <G stroke="black" strokeWidth={2.2} {...rounded}>
        <Path d="M14.2 16.4h37.6l10.9 14.2H3.3Z" fill="white" />
        <Path d="M3.3 30.6h59.4L33 57.9Z" fill="#D0D0D0" />
        <Path d="M33 17.4 43.5 30h-20Z" fill="#E21216" />
        <Path d="m14.2 16.4 8.6 14.2L33 16.4l10.2 14.2 8.6-14.2M22.8 30.6 33 57.9l10.2-27.3" />
      </G>
      <Sparkle x={7.7} />
      <Sparkle x={58.3} />
    </Canvas>
  );
}

/** Four bars around an open middle. */
function Sparkle({ x }: { x: number }) {
  // The bars are drawn around 0,0 and then moved into place. Each reaches 6.6 from the centre plus
  // 1.1 of round cap, 7.7 in all, so centres at 7.7 and 58.3 just touch the canvas edges at 0 and
  // 66.
  return (
    <Path
      d="M0-2.2v-4.4M0 2.2v4.4M-2.2 0h-4.4M2.2 0h4.4"
      transform={`translate(${x} 7.65)`}
      stroke="black"
      strokeWidth={2.2}
      strokeLinecap="round"
    />
  );
}

/**
 * The coloured areas end under their outlines: the red of the first candle runs from 13.124 to
 * about 16.095, between lines centred on 12.3 and 16.9. The wavy edge of the icing stands twice,
 * in the white area and in the black line, so a change to the waves must be made in both.
 */
export function Cake() {
  return (
    <Canvas width={52} height={52} viewBox="0 0 52 52">
      <Rect x={1.23828} y={45.8096} width={48.5333} height={3.9619} fill="#D0D0D0" />
      <Path
        d="M5.2 26h41.1v5.6c0 2.5-3.9 2.5-3.9 0 0-1.9-3.7-1.9-3.7 0v1.6c0 2.9-4.3 2.9-4.3 0 0-2.2-4.2-2.2-4.2 0 0 2.9-4.5 2.9-4.5 0v-1.4c0-2.2-4.3-2.2-4.3 0 0 2.7-4.2 2.7-4.2 0 0-2.2-3.9-2.2-3.9 0 0 2.7-3.9 2.7-3.9 0-.1-2.1-4.2-2.1-4.2-.3Z"
        fill="white"
      />
      <Rect x={13.124} y={18.0762} width={2.97143} height={6.93333} fill="#E21216" />
      <Rect x={24.0195} y={18.0762} width={3.9619} height={6.93333} fill="#E21216" />
      <Rect x={35.9043} y={18.0762} width={2.97143} height={6.93333} fill="#E21216" />
      <G stroke="black" strokeWidth={1.73} {...rounded}>
        <Path d="M12.3 25v-7.63h4.6V25M23.2 25v-7.63h5.6V25M35.1 25v-7.63h4.6V25" />
        <Path d="M4.3 44.9V27.9a2.9 2.9 0 0 1 2.9-2.9h37.6a2.9 2.9 0 0 1 2.9 2.9v17" />
        <Path d="M4.3 31.7c0 2.7 4.1 2.7 4.1 0 0-2.2 3.9-2.2 3.9 0 0 2.7 4.2 2.7 4.2 0 0-2.2 4.3-2.2 4.3 0v1.4c0 2.9 4.5 2.9 4.5 0 0-2.2 4.2-2.2 4.2 0 0 2.9 4.3 2.9 4.3 0v-1.6c0-1.9 3.7-1.9 3.7 0 0 2.5 3.9 2.5 3.9 0 0-1.9 6.3-2.3 6.3.1" />
        <Path d="M.87 44.9h50.26v4.2a2.03 2.03 0 0 1-2.03 2.03H2.9A2.03 2.03 0 0 1 .87 49.1Z" />
        <Path d="M14.6 7.82c1.5 1.5 2.3 2.6 2.3 3.8a2.3 2.24 0 0 1-4.6 0c0-1.2.8-2.3 2.3-3.8ZM26 7.82c1.5 1.5 2.3 2.6 2.3 3.8a2.3 2.24 0 0 1-4.6 0c0-1.2.8-2.3 2.3-3.8ZM37.4 7.82c1.5 1.5 2.3 2.6 2.3 3.8a2.3 2.24 0 0 1-4.6 0c0-1.2.8-2.3 2.3-3.8Z" />
        <Path d="M26 .87V2.6M20.8 2.3l.9 1.5M31.2 2.3l-.9 1.5" />
      </G>
    </Canvas>
  );
}
