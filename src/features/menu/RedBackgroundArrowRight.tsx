import { Path } from 'react-native-svg';
import { Canvas } from '#/ui/icons/Canvas';

export function RedBackgroundArrowRight() {
  return (
    <Canvas width={18} height={18} viewBox="0 0 18 18">
      <Path
        fill="#E21216"
        fillRule="evenodd"
        d="M9 0a9 9 0 1 1 0 18A9 9 0 0 1 9 0Zm.53 4.72a.75.75 0 0 0-1.06 1.06l2.47 2.47H5a.75.75 0 0 0 0 1.5h5.94l-2.47 2.47a.75.75 0 1 0 1.06 1.06l3.75-3.75a.75.75 0 0 0 0-1.06L9.53 4.72Z"
      />
    </Canvas>
  );
}
