import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { LinearGradient } from '#/platform/gradient';

type RedAreaProps = { children?: ReactNode; style?: StyleProp<ViewStyle>; testID?: string };

/** The loyalty programme's red background. The gradient is horizontal, so that adjacent areas look like one. */
export const RedArea = (props: RedAreaProps) => (
  <LinearGradient
    colors={[colors.primary.red900, colors.primary.red700]}
    start={{ x: 1, y: 0 }}
    end={{ x: 0, y: 0 }}
    {...props}
  />
);
