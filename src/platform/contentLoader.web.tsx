import BrowserContentLoader from 'react-content-loader';
import { type DimensionValue, View } from 'react-native';
import type { ContentLoaderProps } from './contentLoader';

/** Lets the browser move the light band, which would otherwise take a script for each frame. */
export function ContentLoader({ width, height, style, testID, ...props }: ContentLoaderProps) {
  return (
    <View
      aria-hidden={props['aria-hidden']}
      style={[{ width: width as DimensionValue, height }, style]}
      testID={testID}
    >
      <BrowserContentLoader {...props} width="100%" height="100%" title="" style={{ display: 'block' }} />
    </View>
  );
}
