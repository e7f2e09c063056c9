import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { RemoteImage } from '#/platform/remoteImage';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { OverlayHeading } from '#/ui/OverlayHeading';
import { Typography } from '#/ui/Typography';
import { InterstitialCloseButton } from './InterstitialCloseButton';
import { PizzaImageSkeletonLoader } from './PizzaImageSkeletonLoader';

export type PopupSheetProps = {
  /** The picture's address. Absent while the product is loading. */
  picture?: string;
  pictureFit?: 'cover' | 'contain';
  pictureTestID?: string;
  title?: string;
  titleTestID?: string;
  onClose: () => void;
  children: ReactNode;
  testID?: string;
};

/** The white sheet of a product popup. Its round picture overlaps the top edge. */
export function PopupSheet({
  picture,
  pictureFit,
  pictureTestID,
  title,
  titleTestID,
  onClose,
  children,
  testID,
}: PopupSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const isSmall = useWindowDimensions().height < 700;
  const radius = isSmall ? 75 : 100;
  const circle = { width: 2 * radius, height: 2 * radius, borderRadius: radius };

  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]} testID={testID}>
      <InterstitialCloseButton onClose={onClose} />
      <View style={[styles.picture, circle, { top: -radius }]}>
        {picture ? (
          <RemoteImage
            source={{ uri: `${picture}?t=${token}` }}
            placeholder={images.CircularPlaceholder}
            contentFit={pictureFit}
            transition={300}
            style={circle}
            testID={pictureTestID}
          />
        ) : (
          <PizzaImageSkeletonLoader />
        )}
      </View>
      {title !== undefined && (
        <OverlayHeading
          as={Typography.InterstitialTitle}
          smallScreen={isSmall}
          style={{ marginTop: radius }}
          testID={titleTestID}
        >
          {title}
        </OverlayHeading>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { width: '100%', alignItems: 'center', backgroundColor: colors.neutralUtility.white },
  picture: {
    position: 'absolute',
    alignSelf: 'center',
    overflow: 'hidden',
    backgroundColor: colors.neutralUtility.white,
  },
});
