import { useCustomerInfoQuery } from 'client-core';
import { type ReactNode, useEffect } from 'react';
import {
  ImageBackground,
  type ImageResizeMode,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useNetStorageAccessList } from '#/analytics/useNetStorageAccessList';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { videos } from '#/foundation/look/videos';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { BackgroundVideo } from '#/platform/video';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';

type FullBackgroundProps = {
  children?: ReactNode;
  testID?: string;
  resizeMode?: ImageResizeMode;
  styles?: StyleProp<ViewStyle>;
};

/** The background of the landing screen: a picture or, for customers on a remote list, a video. */
export function FullBackground({
  children,
  testID,
  resizeMode = 'cover',
  styles: style = styles.ground,
}: FullBackgroundProps) {
  const { getAccessList: getVideoList, userHasAccess: hasVideo } = useNetStorageAccessList(
    featureFlags.enableVideoBackground,
  );
  const { getAccessList: getLoopingList, userHasAccess: hasLooping } = useNetStorageAccessList(
    featureFlags.enableVideoBackgroundLooping,
  );
  // Guests are asked for too: the reply names them, which lets them keep the cart when they sign in.
  // The screen stays below all others: once the customer has signed out, it must not ask before the next session.
  const hasToken = useAppSelector(customerSelectors.hasTokenSelector);
  const { currentData: customer } = useCustomerInfoQuery(undefined, { skip: !hasToken });

  useEffect(() => {
    void getVideoList();
    void getLoopingList();
  }, [getVideoList, getLoopingList]);

  if (hasVideo(customer?.customerId)) {
    return (
      <View style={styles.fill}>
        <BackgroundVideo
          source={videos.backgroundVideo}
          loop={hasLooping(customer?.customerId)}
          style={StyleSheet.absoluteFill}
        />
        {children}
      </View>
    );
  }
  return (
    <ImageBackground
      source={images.DefaultHeroImage}
      resizeMode={resizeMode}
      style={style}
      imageStyle={styles.picture}
      testID={testID}
      fsClass={FsClasses.unmask}
    >
      {children}
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Needed in a browser, which would otherwise use the picture's original size.
  picture: { width: '100%', height: '100%' },
  ground: { flex: 1, justifyContent: 'center', backgroundColor: colors.primary.red700 },
});
