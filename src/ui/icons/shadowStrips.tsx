import { useId } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';
import { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Canvas } from './Canvas';

const screenWidth = Dimensions.get('screen').width;

type BottomShadowProps = { height?: number; opacity?: number };

export function BottomShadow({ height = 6, opacity = 0.08 }: BottomShadowProps) {
  const { width } = useWindowDimensions();
  return <Strip width={width} height={height} color="#000" top={opacity} bottom={0} />;
}

/** Darkens toward its lower edge; turned by 180 degrees it serves the upper edge of a card. */
export function InsetBottomShadow({ color = '#131313' }: { color?: string }) {
  return <Strip width={screenWidth} height={12} color={color} top={0} bottom={0.06} />;
}

export function TopShadow() {
  return <Strip width={375} height={12} color="#131313" top={0.06} bottom={0} />;
}

type StripProps = { width: number; height: number; color: string; top: number; bottom: number };

function Strip({ width, height, color, top, bottom }: StripProps) {
  // In the browser all drawings of a page share one space of ids.
  const id = `shadow${useId().replace(/\W/g, '')}`;
  return (
    <Canvas width={width} height={height}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={top} />
          <Stop offset="1" stopColor={color} stopOpacity={bottom} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Canvas>
  );
}
