import Svg, { type SvgProps } from 'react-native-svg';

/**
 * The canvas of every drawing. One without a label is decorative and hidden from screen readers, since a browser would
 * announce it as a picture.
 */
export const Canvas = (props: SvgProps) => (
  <Svg fill="none" aria-hidden={!props.accessibilityLabel} {...props} />
);
