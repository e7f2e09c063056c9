import { useId } from 'react';
import { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Canvas } from '#/ui/icons/Canvas';

/** White that fades out at its lower edge. */
export function Shadow() {
  // In the browser all drawings of a page share one space of ids.
  const id = `fade${useId().replace(/\W/g, '')}`;
  return (
    <Canvas width={375} height={24} viewBox="0 0 375 24">
      <Defs>
        <LinearGradient id={id} x1="187.5" y1="15" x2="187.5" y2="24" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="white" />
          <Stop offset="1" stopColor="white" stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Rect width={375} height={24} fill={`url(#${id})`} fillOpacity={0.9} />
    </Canvas>
  );
}
