import { Path } from 'react-native-svg';
import { Canvas } from '#/ui/icons/Canvas';
import { stackedProgrammeName } from '#/ui/icons/lettering';
import { StarCluster } from '#/ui/icons/stars';

/** The loyalty programme's word mark with its stars. */
export function VellRewards() {
  return (
    <Canvas width={54} height={26} viewBox="0 0 54 26">
      <Path d={stackedProgrammeName} fill="#fff" />
      <StarCluster color="#E4D091" transform="translate(39.5 -0.8)" />
    </Canvas>
  );
}

export function Profile() {
  return (
    <Canvas width={32} height={32} viewBox="0 0 32 32">
      <Path
        d="M16 15.5a5.75 5.75 0 1 0 0-11.5 5.75 5.75 0 0 0 0 11.5ZM5 27.5c0-4.7 4.9-8 11-8s11 3.300 11 8"
        stroke="#fff"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Canvas>
  );
}
