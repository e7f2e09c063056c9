/*
 * Draws a white shopping cart that fills an animated box, so that the box alone decides its size.
 */
import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { Circle, Path } from 'react-native-svg';
import { Canvas } from './Canvas';
import { rounded } from './lines';

type CartIconProps = {
  size?: number;
  /** Drives the canvas frame by frame, its width and height included. */
  animatedStyles?: ComponentProps<typeof Animated.View>['style'];
};

export function CartIcon({ size = 72, animatedStyles }: CartIconProps) {
  // animatedStyles comes last and so overrides size. The canvas takes 100% of the box and the
  // viewBox scales the drawing: at 72 points one unit is 72 / 74, about 0.97 points, and the line
  // of 2.5 is about 2.43 wide.
  return (
    <Animated.View style={[{ width: size, height: size }, animatedStyles]}>
      <Canvas width="100%" height="100%" viewBox="0 0 74 74">
        <Path
          d="M19.33 23.67h5.34l3.6 13.9a2.8 2.8 0 0 0 2.71 2.1H43.9a2.8 2.8 0 0 0 2.68-1.98L48.67 29H26"
          stroke="white"
          strokeWidth={2.5}
          {...rounded}
        />
        <Path
          d="M28.6 38.9a1 1 0 0 1 1.08 1.68L27.4 42.2a1 1 0 0 0 .57 1.8h19.69a1 1 0 0 1 0 2H27a3 3 0 0 1-1.75-5.44Z"
          fill="white"
        />
        <Circle cx={27.33} cy={50.33} r={1.33} fill="white" stroke="white" strokeWidth={2.5} />
        <Circle cx={46} cy={50.33} r={1.33} fill="white" stroke="white" strokeWidth={2.5} />
      </Canvas>
    </Animated.View>
  );
}
