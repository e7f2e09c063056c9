import { Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { BrandMark, intoBox } from './BrandMark';
import { Canvas } from './Canvas';
import { stackedWordmark } from './lettering';

type BrevaroLogoColoredProps = {
  /** Side of the canvas. The logo keeps its size in the upper left corner. */
  dimensions?: number;
  /** The ground that the logo stands on. */
  mode?: 'light' | 'dark';
};

export function BrevaroLogoColored({ dimensions = 23, mode }: BrevaroLogoColoredProps) {
  const { white, black } = colors.neutralUtility;
  return (
    <Canvas
      width={dimensions}
      height={dimensions}
      testID={testIds.menu.orderConfirmationActionSheet.brevaroColoredLogo}
    >
      <BrandMark x={1.5} y={3.6} width={20.1} height={4.9} color="#EF3E42" />
      <Path
        d={stackedWordmark}
        transform={intoBox({ x: 3.8, y: 8.9, width: 15.9, height: 10.8 }, 100, 68)}
        fill={mode === 'dark' ? white : black}
      />
    </Canvas>
  );
}

export default BrevaroLogoColored;
