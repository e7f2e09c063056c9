import { useEffect, useRef, type ComponentProps, type ComponentType } from 'react';
import type { Text } from 'react-native';
import { markReadingPlace, moveScreenReader } from '#/platform/screenReader';
import type { Typography } from './Typography';

type HeadingProps = ComponentProps<typeof Typography.InterstitialTitle>;

type OverlayHeadingProps = HeadingProps & {
  /** The text style that draws it. */
  as: ComponentType<HeadingProps>;
};

/** The heading of a sheet, alert or popup. A screen reader goes on there, and back when the overlay closes. */
export function OverlayHeading({ as: Heading, ...props }: OverlayHeadingProps) {
  const heading = useRef<Text>(null);
  useEffect(() => {
    const goBack = markReadingPlace();
    moveScreenReader(heading.current);
    return goBack;
  }, []);

  return <Heading accessibilityRole="header" {...props} ref={heading} />;
}
