import type { ReactNode } from 'react';
import NativeContentLoader from 'react-content-loader/native';
import type { ViewStyle } from 'react-native';

export type ContentLoaderProps = {
  /** Shapes of the drawing kit, in units from the top left corner. */
  children: ReactNode;
  width: number | string;
  height: number;
  viewBox?: string;
  backgroundColor: string;
  foregroundColor: string;
  /** How long the light band takes to cross the shapes, in seconds. */
  speed: number;
  /** On by default. */
  animate?: boolean;
  style?: ViewStyle;
  testID?: string;
  'aria-hidden'?: boolean;
};

/** Shapes with a light band that sweeps across them. */
export const ContentLoader = (props: ContentLoaderProps) => <NativeContentLoader {...props} />;
