import Svg, { type SvgProps } from 'react-native-svg';

/** What every drawing lies on. One without a name is an ornament, which a browser would tell of as a picture. */
export const Canvas = (props: SvgProps) => (
  <Svg fill="none" aria-hidden={!props.accessibilityLabel} {...props} />
);
