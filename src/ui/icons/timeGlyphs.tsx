import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import { rounded } from './lines';

export function ScheduleAhead() {
  return (
    <Svg width={25} height={24} viewBox="0 0 25 24" fill="none">
      <G stroke="#424242" strokeWidth={1.25} {...rounded}>
        <Rect x={2} y={3.51} width={17.49} height={16.61} rx={1.9} />
        <Path d="M6.92 2v4.03M14.57 2v4.03M2 9.05h17.49" />
        <Circle cx={18.85} cy={17.86} r={5.03} fill="white" />
        <Path d="M19.11 16.26v2.14l1.43.71" />
      </G>
    </Svg>
  );
}

export function StopWatch() {
  return (
    <Svg width={55} height={60} viewBox="0 0 55 60" fill="none">
      <Path d={STOPWATCH} fill="black" stroke="#F3F3F3" strokeWidth={0.75} />
      <Ellipse cx={29.61} cy={35} rx={2.96} ry={3} fill="#E21216" />
    </Svg>
  );
}

export function StopWatchSmall() {
  return (
    <Svg width={23} height={24} viewBox="0 0 23 24" fill="none">
      <Path
        d={STOPWATCH}
        transform="translate(.562 .62) scale(.3977 .3793)"
        fill="#424242"
        stroke="#424242"
        strokeWidth={0.64}
      />
    </Svg>
  );
}

const STOPWATCH = 'M0 0';
