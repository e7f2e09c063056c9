/*
 * Draws a heart in a filled and an outlined form; both hand their props to one private component,
 * which owns the shape, the red stroke and the defaults.
 */
import { Path } from 'react-native-svg';
import { Canvas } from './Canvas';
import { rounded } from './lines';

export type HeartProps = { scale?: number; strokeWidth?: number };

export function HeartFilled(props: HeartProps) {
  return <Heart {...props} fill="#EF3E42" />;
}

export function HeartOutline(props: HeartProps) {
  return <Heart {...props} fill="none" />;
}

/**
 * The scale shrinks the stroke along with the path, so by default a width of 2 is drawn 1.6 wide.
 */
function Heart({ scale = 0.8, strokeWidth = 2, fill }: HeartProps & { fill: string }) {
  return (
    <Canvas width={27} height={24}>
      <Path
        d="M13.5 23C9 19.8 1 14.3 1 7.9 1 4 3.9 1 7.5 1c2.5 0 4.8 1.4 6 3.7C14.7 2.4 17 1 19.5 1 23.1 1 26 4 26 7.9c0 6.4-8 11.9-12.5 15.1Z"
        transform={`scale(${scale})`}
        fill={fill}
        stroke="#EF3E42"
        strokeWidth={strokeWidth}
        {...rounded}
      />
    </Canvas>
  );
}
