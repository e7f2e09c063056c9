import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { buildKeys } from '#/platform/settings';
import { WebPage } from '#/platform/webPage';

type FerrowOrderTrackerProps = {
  storeNumber?: string;
  orderNumber: string;
  isExpanded: boolean;
  webViewError: boolean;
  onWebViewError: () => void;
};

/** The courier's page, which shows where the order is. It loads before the sheet is expanded. */
export function FerrowOrderTracker(props: FerrowOrderTrackerProps) {
  const { storeNumber = '', orderNumber, isExpanded, webViewError, onWebViewError } = props;
  const { width } = useWindowDimensions();
  const isShown = isExpanded && !webViewError;
  const height = isShown ? 348 : 0;
  const opacity = useSharedValue(0);
  useEffect(() => opacity.set(withTiming(isShown ? 1 : 0, { duration: 200 })), [isShown, opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Animated.View style={fading} aria-hidden={!isShown}>
      <WebPage
        source={{ uri: trackerAddress(storeNumber, orderNumber) }}
        onFail={onWebViewError}
        style={{
          flex: 0,
          // Browsers use this as the height.
          flexBasis: height,
          flexShrink: 0,
          overflow: 'hidden',
          paddingLeft: 14,
          opacity: isShown ? 1 : 0,
          width: isShown ? width : 0,
          height,
        }}
      />
    </Animated.View>
  );
}

export default FerrowOrderTracker;

/** The page identifies an order by its number and its store's number without leading zeros. */
const trackerAddress = (storeNumber: string, orderNumber: string) =>
  `${buildKeys.WEBSITE_URL}/tracker/?UID=_${btoa(`${parseInt(storeNumber, 10)}|${orderNumber}`)}`;
