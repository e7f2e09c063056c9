/*
 * Draws disc marks that show whether something covers a whole pizza or one half of it. Each mark
 * has a small form and a 40-point form, and a size other than `l` gives the small one. The halves
 * share one component and differ only in a record of geometry, while the large forms lay their
 * content over a common disc. The test id sits on a view around the canvas.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Circle, Ellipse, Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { Canvas } from './Canvas';

type PlacementProps = {
  size?: 's' | 'l';
  color?: string;
  testID?: string;
};

type CircleFullProps = PlacementProps & { fillColor?: string; isFilled?: boolean };
type CircleHalfProps = PlacementProps & { secondaryColor?: string };

export function CircleFull({
  size = 's',
  color = colors.neutral.black600,
  fillColor = colors.primary.red700,
  isFilled = false,
  testID = '',
}: CircleFullProps) {
  // The small form is a plain ellipse in `color`; `isFilled` and `fillColor` count only in the
  // large one.
  if (size !== 'l') {
    return (
      <View testID={testID}>
        <Canvas width={12} height={10}>
          <Ellipse cx={6} cy={5} rx={5.217} ry={5} fill={color} />
        </Canvas>
      </View>
    );
  }
  // When filled, `color` gives way to white, which stays visible as a ring 3 wide, 20 - 17, around
  // the inner disc.
  return (
    <LargeDisc color={isFilled ? '#fff' : color} testID={testID}>
      {isFilled && <Circle cx={20} cy={20} r={17} fill={fillColor} />}
    </LargeDisc>
  );
}

/** Marks the right half of the pizza. */
export function CircleLeft(props: CircleHalfProps) {
  return <HalfCircle {...props} {...rightHalf} />;
}

/** Marks the left half of the pizza. */
export function CircleRight(props: CircleHalfProps) {
  return <HalfCircle {...props} {...leftHalf} />;
}

/** In the small form the other half is covered, in the large one the marked half is laid over the disc. */
type Half = { cx: number; cover: string; marked: string };

/**
 * The paths run from top to bottom and close straight, and the sweep flag picks the side: 1 bulges
 * right, 0 left. The centre puts the marked side flush with the canvas: 5.783 + 5.217 = 11.
 */
const rightHalf: Half = {
  cx: 5.783,
  cover: 'M5.785.834a4.348 4.1665 0 0 0 0 8.333Z',
  marked: 'M20 3a17 17 0 0 1 0 34Z',
};

const leftHalf: Half = {
  cx: 5.217,
  cover: 'M5.219.833a4.347 4.1665 0 0 1 0 8.333Z',
  marked: 'M20 3a17 17 0 0 0 0 34Z',
};

/**
 * `secondaryColor` reaches only the large form; the small one covers with white. The cover is
 * narrower than the ellipse, 4.35 against 5.217, so a thin coloured rim remains.
 */
function HalfCircle({
  size = 's',
  color = '#898989',
  secondaryColor = '#fff',
  testID = '',
  cx,
  cover,
  marked,
}: CircleHalfProps & Half) {
  if (size === 'l') {
    return (
      <LargeDisc color={color} testID={testID}>
        <Path d={marked} fill={secondaryColor} />
      </LargeDisc>
    );
  }
  return (
    <View testID={testID}>
      <Canvas width={11} height={10}>
        <Ellipse cx={cx} cy={5} rx={5.217} ry={5} fill={color} />
        <Path d={cover} fill="#fff" />
      </Canvas>
    </View>
  );
}

type LargeDiscProps = { color: string; testID: string; children: ReactNode };

function LargeDisc({ color, testID, children }: LargeDiscProps) {
  return (
    <View testID={testID}>
      <Canvas width={40} height={40}>
        <Circle cx={20} cy={20} r={20} fill={color} />
        {children}
      </Canvas>
    </View>
  );
}
