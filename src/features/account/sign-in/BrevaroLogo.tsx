import { Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { BrandMark, intoBox } from '#/ui/icons/BrandMark';
import { Canvas } from '#/ui/icons/Canvas';
import { stackedWordmark } from '#/ui/icons/lettering';

const { white } = colors.neutralUtility;

/** The chain's logo in white, for red backgrounds. */
export function BrevaroLogo({ size = 199 }: { size?: number }) {
  return (
    <Canvas width={size} height={size} viewBox="0 0 199 199">
      <BrandMark x={12} y={8} width={175} height={44} color={white} />
      <Path
        d={stackedWordmark}
        transform={intoBox({ x: 12, y: 68, width: 175, height: 119 }, 100, 68)}
        fill={white}
      />
    </Canvas>
  );
}
