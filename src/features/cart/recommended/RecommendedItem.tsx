import type { MenuProduct } from 'client-core';
import { type Dispatch, type SetStateAction, useEffect } from 'react';
import { Dimensions, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useHandleProduct } from '#/features/product-options/useHandleProduct';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { showToast } from '#/platform/toast';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { PriceTextWithBorder } from '#/ui/PriceTextWithBorder';
import { Typography } from '#/ui/Typography';

type RecommendedItemProps = {
  item: MenuProduct;
  /** The height of the tallest card so far, which all cards use. */
  cardHeight: number;
  setCardHeight: Dispatch<SetStateAction<number>>;
  testID?: string;
};

const cardWidth = Dimensions.get('window').width / 2.8;

/** A recommended product, which a press adds with its default options. */
export function RecommendedItem({ item, cardHeight, setCardHeight, testID }: RecommendedItemProps) {
  const { handleAddItemToCart, isAddToCartLoading } = useHandleProduct(item);
  const height = useSharedValue(cardWidth);
  useEffect(() => {
    if (cardHeight) height.set(withTiming(cardHeight, { duration: 333 }));
  }, [cardHeight, height]);
  const style = useAnimatedStyle(() => ({ minHeight: height.get() }));
  if (!item.price) return null;

  const add = () =>
    handleAddItemToCart({
      item,
      quantity: 1,
      onSuccess: () =>
        showToast({
          type: 'success',
          text1: appCopy.recommendedForYou.toast,
          text2: `${item.name} added to cart`,
        }),
    });

  return (
    <TouchableOpacity
      onPress={() => void add()}
      accessibilityRole="button"
      activeOpacity={0.75}
      testID={testID}
    >
      <Animated.View
        style={[styles.card, style]}
        onLayout={({ nativeEvent: { layout } }) =>
          setCardHeight((tallest) => Math.max(tallest, layout.height))
        }
      >
        {isAddToCartLoading ? <Adding name={item.name} /> : <Product item={item} />}
      </Animated.View>
    </TouchableOpacity>
  );
}

export default RecommendedItem;

function Product({ item: { id, name, price = 0 } }: { item: MenuProduct }) {
  return (
    <>
      <RemoteImage
        source={{ uri: productPicture(id) }}
        placeholder={images.BannerPlaceholder}
        placeholderContentFit="cover"
        transition={300}
        style={styles.picture}
        testID={testIds.cart.summarySection.itemImage(name)}
      />
      <View style={styles.texts}>
        <Typography.SmallParagraphSemiBold numberOfLines={4}>{name}</Typography.SmallParagraphSemiBold>
        <PriceTextWithBorder price={price} testID={testIds.cart.recommendedSection.itemPrice(name)} />
      </View>
    </>
  );
}

const Adding = ({ name }: { name: string }) => (
  <View style={styles.adding} testID={testIds.cart.recommendedSection.itemLoader(name)}>
    <CustomSpinner />
    <Typography.HintText numberOfLines={3} style={styles.addingText}>
      {`Adding\n${name} to cart`}
    </Typography.HintText>
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: cardWidth,
    borderRadius: 12,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadowSmallLight,
  },
  picture: { width: cardWidth, height: 70, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  texts: { flex: 1, justifyContent: 'space-between', rowGap: spacing.spaceTwo, padding: spacing.spaceTwo },
  adding: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: spacing.spaceTwo,
    padding: spacing.spaceTwo,
  },
  addingText: { textAlign: 'center' },
});
