/*
 * Draws an envelope, a padlock, a clock, a person and a cog as line drawings. Each sets its stroke
 * colour on a group, from which the shapes inside inherit it, and the shapes stay empty unless a
 * fill is named, because Canvas sets fill to none. A viewBox lets a drawing scale with its canvas;
 * Email has none, so its size props change the canvas only.
 */
import { View } from 'react-native';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { Canvas } from './Canvas';
import { rounded } from './lines';
import { NotificationDot } from './NotificationDot';

type EmailProps = {
  width?: number;
  height?: number;
  color?: string;
  notification?: boolean;
};

/**
 * Without a viewBox one unit is one point: at a width of 24 the envelope still spans 3 to 29 and
 * runs past the canvas. The dot is placed against the outer View and hangs out by 6 points at the
 * left and 1 at the top.
 */
export function Email({ width = 32, height = 32, color = '#fff', notification = false }: EmailProps) {
  return (
    <View>
      <Canvas width={width} height={height}>
        <G stroke={color} strokeWidth={2} {...rounded}>
          <Rect x={3} y={6} width={26} height={20} rx={2.6} ry={2.5} />
          <Path d="m29 9-13 9L3 9" />
        </G>
      </Canvas>
      {notification && <NotificationDot x={-6} y={-1} />}
    </View>
  );
}

/**
 * Shackle and keyhole share an axis at about x = 28.97: the shackle starts at 21.49 and its arc
 * has a radius of 7.475. They have to be moved together.
 */
export function Lock() {
  return (
    <Canvas width={57} height={57} viewBox="0 0 57 57">
      <G stroke="#131313">
        <Rect x={15.09} y={22.63} width={26.82} height={20.96} rx={3} ry={3.8} strokeWidth={2} />
        <Path d="M21.49 22.41v-5.8a7.475 7.5 0 0 1 14.95 0v5.8" strokeWidth={2} {...rounded} />
        <Circle cx={28.97} cy={31.57} r={2.6} strokeWidth={1.5} />
      </G>
      <Rect x={28.03} y={33.47} width={1.87} height={4.75} rx={0.93} fill="#131313" />
    </Canvas>
  );
}

/**
 * fill colours the lines, since it is passed on as the stroke; the clock face stays empty.
 */
export function OrderHistory({ fill = '#000' }: { fill?: string }) {
  return (
    <Canvas width={24} height={24} viewBox="0 0 24 24">
      <G stroke={fill} strokeWidth={2} {...rounded}>
        <Circle cx={12} cy={12} r={8} />
        <Path d="m8.3 14.522 3.926-2.031-.046-3.294" />
      </G>
    </Canvas>
  );
}

type ProfileIconProps = { fill?: string; stroke?: string; pixelSize?: number };

/**
 * The outer View fixes the room at pixelSize and the canvas fills it. fill colours head and
 * shoulders, stroke their outline. The shoulder path is left open, so no line runs along the
 * bottom.
 */
export function ProfileIcon({ fill = '#000', stroke = '#fff', pixelSize = 32 }: ProfileIconProps) {
  return (
    <View style={{ width: pixelSize, height: pixelSize }}>
      <Canvas width="100%" height="100%" viewBox="0 0 32 32">
        <G fill={fill} stroke={stroke} strokeWidth={2} {...rounded}>
          <Path d="M5.33 28v-1.33a5.34 5.34 0 0 1 5.34-5.34h10.66a5.34 5.34 0 0 1 5.34 5.34V28" />
          <Circle cx={16} cy={10.667} r={6.667} />
        </G>
      </Canvas>
    </View>
  );
}

type SettingsIconProps = { color?: string; strokeWidth?: number; pixelSize?: number };

/**
 * strokeWidth counts in units of the viewBox and grows with the picture: 1.75 at 27 points shows
 * as 1.75 x 27 / 24, about 1.97 points.
 */
export function SettingsIcon({
  color = colors.neutral.black900,
  strokeWidth = 1.75,
  pixelSize = 27,
}: SettingsIconProps) {
  return (
    <Canvas width={pixelSize} height={pixelSize} viewBox="0 0 24 24">
      <G stroke={color} strokeWidth={strokeWidth} {...rounded}>
        <Path d={COG} />
        <Circle cx={12} cy={12} r={2} />
      </G>
    </Canvas>
  );
}

/** Eight rounded teeth. */
const COG =
  'M9.46 5.64q0.7-0.29 0.87-1.17l0.09-0.48q0.17-0.88 1.07-0.88l1.02 0q0.9 0 1.07 0.88l0.09 0.48q0.17 0.88 0.87 1.17l0.16 0.06q0.7 0.29 1.44-0.21l0.4-0.27q0.75-0.5 1.39 0.14l0.71 0.71q0.64 0.64 0.14 1.39l-0.27 0.4q-0.5 0.75-0.21 1.44l0.06 0.16q0.29 0.7 1.17 0.87l0.48 0.09q0.88 0.17 0.88 1.07l0 1.02q0 0.9-0.88 1.07l-0.48 0.09q-0.88 0.17-1.17 0.87l-0.06 0.16q-0.29 0.7 0.21 1.44l0.27 0.4q0.5 0.75-0.14 1.39l-0.71 0.71q-0.64 0.64-1.39 0.14l-0.4-0.27q-0.75-0.5-1.44-0.21l-0.16 0.06q-0.7 0.29-0.87 1.17l-0.09 0.48q-0.17 0.88-1.07 0.88l-1.02 0q-0.9 0-1.07-0.88l-0.09-0.48q-0.17-0.88-0.87-1.17l-0.16-0.06q-0.7-0.29-1.44 0.21l-0.4 0.27q-0.75 0.5-1.39-0.14l-0.71-0.71q-0.64-0.64-0.14-1.39l0.27-0.4q0.5-0.75 0.21-1.44l-0.06-0.16q-0.29-0.7-1.17-0.87l-0.48-0.09q-0.88-0.17-0.88-1.07l0-1.02q0-0.9 0.88-1.07l0.48-0.09q0.88-0.17 1.17-0.87l0.06-0.16q0.29-0.7-0.21-1.44l-0.27-0.4q-0.5-0.75 0.14-1.39l0.71-0.71q0.64-0.64 1.39-0.14l0.4 0.27q0.75 0.5 1.44 0.21z';
