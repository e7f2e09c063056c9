import type { CartItem } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { PriceTextWithBorder } from '#/ui/PriceTextWithBorder';
import { QuantityPicker } from '#/ui/QuantityPicker';
import { Typography } from '#/ui/Typography';
import { itemNameWithLineup } from './cartItems';
import { type EditCartItemState, useCartScreenController } from '../CartScreenProvider';
import { LineDescription } from './LineDescription';
import { useCartItem } from './useCartItem';

type YourOrderItemProps = {
  item: CartItem;
  index?: number;
  onEditCartItem: (state: EditCartItemState) => void;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/** A line of the order, with its controls. */
export function YourOrderItem({ item, index = 0, onEditCartItem, ...props }: YourOrderItemProps) {
  const { yourOrderActions } = useCartScreenController();
  const line = useCartItem({ item, setEditCartItem: onEditCartItem, yourOrderActions });
  const { product } = line;
  const picture = product?.universalMobileImageURL || product?.imageURL || productPicture(item.id, '.png');

  return (
    <View {...props} style={styles.line}>
      <View style={styles.head}>
        <RemoteImage
          source={{ uri: picture }}
          placeholder={images.CircularPlaceholder}
          transition={300}
          style={styles.picture}
        />
        <Typography.LargeParagraphSemiBold
          style={styles.name}
          testID={testIds.cart.itemName(item.cartItemId)}
        >
          {itemNameWithLineup(item.name || product?.name || '', item.isLineup)}
        </Typography.LargeParagraphSemiBold>
        <PriceTextWithBorder price={item.price || appCopy.cart.free} testID={testIds.cart.itemPrice} />
      </View>
      <View style={styles.body}>
        <LineDescription item={item} />
        <View style={styles.controls}>
          <QuantityPicker
            width={100}
            value={item.quantity}
            incrementQuantity={line.handleIncrementQuantityPress}
            decrementQuantity={line.handleDecrementQuantityPress}
          />
          <View style={styles.links}>
            {line.shouldShowEditButton && (
              <InlineTextButton
                title={appCopy.singleWords.edit}
                onPress={line.handleEditButtonPress}
                hitSlop={{ top: 15, bottom: 15, left: 15, right: 7.5 }}
                testID={`${testIds.cart.itemEditButton}-${item.name}`}
              />
            )}
            <InlineTextButton
              title="Remove"
              onPress={() => void line.handleDeleteItemPress?.(item)}
              hitSlop={{ top: 15, bottom: 15, left: 7.5, right: 15 }}
              testID={`${testIds.cart.removeItemButton}${index}`}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

const pictureSize = 24;

const styles = StyleSheet.create({
  line: { rowGap: spacing.spaceTwo },
  head: { flexDirection: 'row', alignItems: 'flex-start', columnGap: spacing.spaceTwo },
  picture: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 },
  name: { flex: 1 },
  body: { marginLeft: pictureSize + spacing.spaceTwo, rowGap: spacing.spaceThree },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  links: { flexDirection: 'row', columnGap: spacing.spaceSix },
});
