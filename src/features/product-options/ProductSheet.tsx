import type { MenuProduct } from 'client-core';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InterstitialCloseButton } from '#/features/builder-parts/InterstitialCloseButton';
import { PizzaImageSkeletonLoader } from '#/features/builder-parts/PizzaImageSkeletonLoader';
import { colors } from '#/foundation/colors';
import { images } from '#/foundation/images';
import { stripClassFromItemId } from '#/foundation/stripClassFromItemId';
import { RemoteImage } from '#/platform/remoteImage';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Typography } from '#/ui/Typography';
import { DescriptionText } from './DescriptionText';

export type ProductSheetProps = {
  productId: string;
  /** Absent while it loads. */
  product?: Pick<MenuProduct, 'name' | 'description'>;
  onClose: () => void;
  children: ReactNode;
  titleTestID?: string;
  pictureTestID?: string;
  testID?: string;
};

/** The white sheet of a product's popup, with the picture half above its edge. */
export function ProductSheet({
  productId,
  product,
  onClose,
  children,
  titleTestID,
  pictureTestID,
  testID,
}: ProductSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const isSmall = useWindowDimensions().height < 700;
  const radius = isSmall ? 75 : 100;
  const circle = { width: 2 * radius, height: 2 * radius, borderRadius: radius };
  const file = `${stripClassFromItemId(productId)}.${productId.includes('CLSS03') ? 'png' : 'jpg'}`;

  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]} testID={testID}>
      <InterstitialCloseButton onClose={onClose} />
      <View style={[styles.picture, circle, { top: -radius }]}>
        {product ? (
          <RemoteImage
            source={{ uri: `${images.remoteImageUriPrefix}/${file}?t=${token}` }}
            placeholder={images.CircularPlaceholder}
            transition={300}
            style={circle}
            testID={pictureTestID}
          />
        ) : (
          <PizzaImageSkeletonLoader />
        )}
      </View>
      {product && (
        <Typography.InterstitialTitle
          smallScreen={isSmall}
          style={{ marginTop: radius }}
          testID={titleTestID}
        >
          {product.name}
        </Typography.InterstitialTitle>
      )}
      {Boolean(product?.description) && <DescriptionText>{product?.description}</DescriptionText>}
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
