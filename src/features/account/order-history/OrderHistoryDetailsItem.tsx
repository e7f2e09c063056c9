import type { PastOrder } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { ImageWithFallback } from '#/ui/ImageWithFallback';
import { Typography } from '#/ui/Typography';

type RenderOrderHistoryDetailsItemProps = {
  customerOrderLineItem: NonNullable<PastOrder['lineItems']>[number];
  testID?: string;
};

export function RenderOrderHistoryDetailsItem({
  customerOrderLineItem: { name, productCode, quantity },
  testID,
}: RenderOrderHistoryDetailsItemProps) {
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const picture = productCode && productPicture(productCode, '_107x144.jpg');
  return (
    <View style={styles.row} testID={testID}>
      <ImageWithFallback
        preferredImage={picture ? { uri: `${picture}?t=${token}` } : images.CircularPlaceholder}
        fallbackImage={images.CircularPlaceholder}
        renderContext="MediumCard"
        style={styles.picture}
      />
      <Typography.SmallParagraph style={styles.quantity}>{quantity}</Typography.SmallParagraph>
      <Typography.SmallParagraph style={styles.name}>{name}</Typography.SmallParagraph>
    </View>
  );
}

export default RenderOrderHistoryDetailsItem;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.spaceFive },
  picture: { width: 24, height: 24, borderRadius: 12 },
  quantity: { flex: 1, textAlign: 'center' },
  name: { flex: 9 },
});
