import { Path } from 'react-native-svg';
import { Canvas } from '#/ui/icons/Canvas';

export const Phone = () => (
  <Canvas width={16} height={16} viewBox="0 0 16 16">
    <Path
      d="M5.4 1.8 3.3 1.5C2.3 1.4 1.5 2.2 1.5 3.2c.3 6 5.2 10.9 11.2 11.3 1 .1 1.8-.7 1.8-1.7l-.3-2.2-3.2-1.2-1.6 1.7a10 10 0 0 1-4.5-4.5l1.7-1.6-1.2-3.2Z"
      stroke="#424242"
      strokeWidth={1.25}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Canvas>
);
