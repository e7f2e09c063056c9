/*
 * Draws ticks, boxes, eyes and other signs for form controls and small buttons. None has a
 * viewBox, so one unit is one point and a drawing does not follow the size of its canvas. Plus
 * therefore has a separate path for each of its three sizes.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { Canvas } from './Canvas';
import { rounded } from './lines';

export function Check() {
  return (
    <Canvas width={24} height={24}>
      <Path d="M22 5 8.25 19 2 12.636" stroke="#E21216" strokeWidth={2.5} {...rounded} />
    </Canvas>
  );
}

export function CheckboxChecked({ fill = colors.primary.red700 }: { fill?: string }) {
  return (
    <Canvas width={26} height={26}>
      <Rect width={26} height={26} rx={4} fill={fill} />
      <Path d="M21 6 8.625 19 3 13.09" stroke="#fff" strokeWidth={1.5} {...rounded} />
    </Canvas>
  );
}

/**
 * The rectangle is inset by 0.5 so that its line, 1 wide by default, stays inside the canvas. The
 * opacity sits on the group and fades fill and line as one picture.
 */
export function CheckboxUnchecked({ fill = colors.neutral.black100 }: { fill?: string }) {
  return (
    <Canvas width={26} height={26}>
      <G opacity={0.5}>
        <Rect x={0.5} y={0.5} width={25} height={25} rx={4.5} fill={fill} stroke="#898989" />
      </G>
    </Canvas>
  );
}

/**
 * A corner radius of 12.5, half the side of 25, makes the square a circle. The dot of radius 8
 * leaves a band of 4.5 around it.
 */
export function RadioButtonIcon({ isFilled = false }: { isFilled?: boolean }) {
  return (
    <Canvas width={26} height={26}>
      <Rect x={0.5} y={0.5} width={25} height={25} rx={12.5} fill="#F3F3F3" stroke="#898989" />
      {isFilled && <Circle cx={13} cy={13} r={8} fill="#E21216" />}
    </Canvas>
  );
}

type CloseIconProps = { size?: number; color?: string; testID?: string };

/**
 * size changes the canvas only. The cross spans 2 to 14 at any size, so it is centred at 16, and a
 * larger canvas leaves room at the right and below.
 */
export function CloseIcon({ size = 16, color = '#fff', testID }: CloseIconProps) {
  return (
    <Canvas width={size} height={size} testID={testID}>
      <Path d="M14 2 2 14M2 2l12 12" stroke={color} strokeWidth={1.25} {...rounded} />
    </Canvas>
  );
}

/**
 * As long and as thick as the crossbar of the small Plus, 10 by 2, but in a lighter grey.
 */
export function Minus() {
  return (
    <Canvas width={10} height={2}>
      <Path d="M0 0h10v2H0Z" fill="#898989" />
    </Canvas>
  );
}

type PlusProps = { size?: 's' | 'm' | 'l'; color?: string | null };

export function Plus({ size = 's', color }: PlusProps) {
  // null counts as absent, like undefined, and gives the default grey.
  const ink = color ?? '#424242';
  if (size === 'm' || size === 'l') {
    // Both sizes keep 3 points free at each end: 3 + 14 + 3 = 20 and 3 + 18 + 3 = 24. A new side
    // needs a new path as well.
    const side = size === 'm' ? 20 : 24;
    return (
      <Canvas width={side} height={side}>
        <Path
          d={size === 'm' ? 'M10 3v14M3 10h14' : 'M12 3v18M3 12h18'}
          stroke={ink}
          strokeWidth={1.5}
          {...rounded}
        />
      </Canvas>
    );
  }
  // The small size is a filled outline with arms 2 wide, so the ink goes to fill instead of
  // stroke.
  return (
    <Canvas width={10} height={10}>
      <Path d="M4 0h2v4h4v2H6v4H4V6H0V4h4Z" fill={ink} />
    </Canvas>
  );
}

/**
 * color has no default, and an SVG shape without a stroke colour draws no line, so the caller has
 * to pass one.
 */
export function IcEyeOn({ color }: { color?: string }) {
  return (
    <Canvas width={16} height={16}>
      <G stroke={color} strokeWidth={1.25} {...rounded}>
        <Path d="M2 8c1.5-2.6 3.5-4 6-4s4.5 1.4 6 4c-1.5 2.6-3.5 4-6 4S3.5 10.6 2 8Z" />
        <Circle cx={8} cy={8} r={1} />
      </G>
    </Canvas>
  );
}

/**
 * One path holds the slash, two pieces of the lids and half of the pupil, which leaves gaps in the
 * eye where the slash passes. It needs a color just as IcEyeOn does.
 */
export function IcEyeOff({ color }: { color?: string }) {
  return (
    <Canvas width={16} height={16}>
      <Path
        d="M2 2l12 12M6.56 4.17C7.03 4.06 7.5 4 8 4c2.5 0 4.5 1.4 6 4-.5.870-1.06 1.6-1.69 2.19M4.3 5.3C3.42 5.96 2.65 6.87 2 8c1.5 2.6 3.5 4 6 4 1 0 1.92-.22 2.76-.67M7.29 7.29A1 1 0 0 0 8.71 8.71"
        stroke={color}
        strokeWidth={1.25}
        {...rounded}
      />
    </Canvas>
  );
}

/**
 * The handle is a filled shape that begins about 5 units from the centre of the lens, within the
 * ring's band of 4.75 to 6.25, so no gap shows between them.
 */
export function Search() {
  return (
    <Canvas width={20} height={20}>
      <Circle cx={9.5} cy={9.5} r={5.5} stroke="#424242" strokeWidth={1.5} />
      <Path d="M12.47 13.53 13.53 12.47 16.53 15.47A.75.75 0 0 1 15.47 16.53Z" fill="#424242" />
    </Canvas>
  );
}

/**
 * Lid, handle, can and both grooves are parts of one path, so they share one colour and one line
 * width.
 */
export function TrashIcon({ color = colors.primary.red700 }: { color?: string }) {
  return (
    <Canvas width={16} height={16}>
      <Path
        d="M2.4 4.8h11.2M5.71 4.64V3.54a1.14 1.14 0 0 1 1.14-1.14h2.3a1.14 1.14 0 0 1 1.14 1.14v1.1M4 4.8v7.3a1.5 1.5 0 0 0 1.5 1.5h5a1.5 1.5 0 0 0 1.5-1.5V4.8M6.4 8v3.2M9.6 8v3.2"
        stroke={color}
        strokeWidth={1.5}
        {...rounded}
      />
    </Canvas>
  );
}
