import { useEffect, useRef, type ComponentProps, type ComponentType } from 'react';
import type { Text } from 'react-native';
import { markReadingPlace, moveScreenReader } from '#/platform/screenReader';
import type { Typography } from './Typography';

type HeadingProps = ComponentProps<typeof Typography.InterstitialTitle>;

type OverlayHeadingProps = HeadingProps & {
  /** The component that renders the text. */
  as: ComponentType<HeadingProps>;
};

/** The heading of a sheet, alert or popup. Moves screen readers there, and back when the overlay closes. */
export function OverlayHeading({ as: Heading, ...props }: OverlayHeadingProps) {
  const heading = useRef<Text>(null);
  useEffect(() => {
    const goBack = markReadingPlace();
    moveScreenReader(heading.current);
    return goBack;
  }, []);

  return <Heading accessibilityRole="header" {...props} ref={heading} />;
}
