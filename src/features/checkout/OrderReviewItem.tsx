import type { CartItem } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { itemNameWithLineup } from '#/features/cart/lines/cartItems';
import { LineDescription } from '#/features/cart/lines/LineDescription';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { RemoteImage } from '#/platform/remoteImage';
import { PriceTextWithBorder } from '#/ui/PriceTextWithBorder';
import { Typography } from '#/ui/Typography';

type OrderReviewItemProps = {
  item: CartItem;
  index: number;
  testID: string;
  accessibilityLabel: string;
  accessibilityHint: string;
};

export function OrderReviewItem({ item, index, testID, ...accessibility }: OrderReviewItemProps) {
  const { id, isLineup, name, price, quantity } = item;
  return (
    <View {...accessibility} testID={`${index}-${testID}`} style={styles.item}>
      <View style={styles.row}>
        <RemoteImage
          source={{ uri: productPicture(id, isCutOut.test(id) ? '.png' : '.jpg') }}
          placeholder={images.CircularPlaceholder}
          placeholderContentFit="contain"
          transition={300}
          style={styles.picture}
        />
        <Typography.LargeParagraph>{quantity}</Typography.LargeParagraph>
        <Typography.LargeParagraphSemiBold style={styles.name}>
          {itemNameWithLineup(name, isLineup)}
        </Typography.LargeParagraphSemiBold>
        {Boolean(price && quantity) && <PriceTextWithBorder price={price} testID="CartItemPrice" />}
      </View>
      <View style={styles.notes}>
        <LineDescription item={item} />
      </View>
    </View>
  );
}

/** Pizzas, melts and the smaller drinks. */
const isCutOut = /^CLSS(001P|032CB)\|/;

const styles = StyleSheet.create({
  item: { paddingVertical: 20 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceTwo },
  picture: { width: 32, height: 32, borderRadius: 16 },
  name: { flex: 1 },
  notes: { marginTop: spacing.spaceTwo, marginLeft: 40 },
});
