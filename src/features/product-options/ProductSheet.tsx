import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InterstitialCloseButton } from '#/features/builder-parts/InterstitialCloseButton';
import { PizzaImageSkeletonLoader } from '#/features/builder-parts/PizzaImageSkeletonLoader';
import { colors } from '#/foundation/colors';
import { images } from '#/foundation/images';
import { stripClassFromItemId } from '#/foundation/stripClassFromItemId';
import { RemoteImage } from '#/platform/remoteImage';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';

export type ProductSheetProps = {
  productId: string;
  onClose: () => void;
  children: ReactNode;
  isLoading?: boolean;
  /** The picture's side. */
  pictureSize?: number;
  pictureTestID?: string;
  testID?: string;
};

/** The white sheet of a product's popup, with the picture half above its edge. */
export function ProductSheet({
  productId,
  onClose,
  children,
  isLoading = false,
  pictureSize = 200,
  pictureTestID,
  testID,
}: ProductSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const circle = { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 };
  const file = `${stripClassFromItemId(productId)}.${productId.includes('CLSS03') ? 'png' : 'jpg'}`;

  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]} testID={testID}>
      <InterstitialCloseButton onClose={onClose} />
      <View style={[styles.picture, circle, { top: -pictureSize / 2 }]}>
        {isLoading ? (
          <PizzaImageSkeletonLoader />
        ) : (
          <RemoteImage
            source={{ uri: `${images.remoteImageUriPrefix}/${file}?t=${token}` }}
            placeholder={images.CircularPlaceholder}
            transition={300}
            style={circle}
            testID={pictureTestID}
          />
        )}
      </View>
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
