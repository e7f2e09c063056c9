import Svg, { G, Path, Rect } from 'react-native-svg';

import { rounded } from './lines';

export function Diamond() {
  return (
    <Svg width={66} height={59} viewBox="0 0 66 59" fill="none">
      <G stroke="black" strokeWidth={2.2} {...rounded}>
        <Path d="M14.2 16.4h37.6l10.9 14.2H3.3Z" fill="white" />
        <Path d="M3.3 30.6h59.4L33 57.9Z" fill="#D0D0D0" />
        <Path d="M33 17.4 43.5 30h-20Z" fill="#E21216" />
        <Path d="m14.2 16.4 8.6 14.2L33 16.4l10.2 14.2 8.6-14.2M22.8 30.6 33 57.9l10.2-27.3" />
      </G>
      <Sparkle x={7.7} />
      <Sparkle x={58.3} />
    </Svg>
  );
}

/** Four bars around an open middle. */
function Sparkle({ x }: { x: number }) {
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

export function Cake() {
  return (
    <Svg width={52} height={52} viewBox="0 0 52 52" fill="none">
      <Path d="M0 0" />
      <Rect />
    </Svg>
  );
}
