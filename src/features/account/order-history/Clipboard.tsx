import { G, Path, Rect } from 'react-native-svg';
import { Canvas } from '#/ui/icons/Canvas';

type ClipboardIconProps = { size?: number; color?: string };

/** An icon with two sheets of paper. */
export function ClipboardIcon({ size = 16, color = '#fff' }: ClipboardIconProps) {
  return (
    <Canvas width={size} height={size} viewBox="0 0 16 16">
      <Rect x={5.1} y={1.6} width={8.8} height={10.3} rx={1.2} stroke={color} strokeWidth={1.2} />
      <G fill={color} stroke={color} strokeWidth={0.1}>
        <Path d="M2 4.5h1.2v9.3h7.8V15H3.2A1.2 1.2 0 0 1 2 13.8Z" />
      </G>
    </Canvas>
  );
}
