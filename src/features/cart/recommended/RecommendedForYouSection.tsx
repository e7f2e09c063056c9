import { type MenuProduct, useGetUpsellQuery } from 'client-core';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';
import { RecommendedItem } from './RecommendedItem';

/** Products that the store recommends. A press adds one to the cart. */
export function RecommendedForYouSection() {
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const { currentData, isError } = useGetUpsellQuery({ storeNumber });
  const [cardHeight, setCardHeight] = useState(0);
  if (!currentData || isError) return null;

  const { itemList, recommendedItem, title } = testIds.cart.recommendedSection;
  return (
    <View style={styles.section}>
      <Typography.HeaderThree accessibilityRole="header" style={styles.title} testID={title}>
        {appCopy.cart.upsellSection}
      </Typography.HeaderThree>
      <FlatList
        horizontal
        data={currentData.filter(canBeRecommended)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <RecommendedItem
            item={item}
            cardHeight={cardHeight}
            setCardHeight={setCardHeight}
            testID={recommendedItem(item.name)}
          />
        )}
        ItemSeparatorComponent={Separator}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.list}
        testID={itemList}
      />
    </View>
  );
}

export default RecommendedForYouSection;

/** Wings can't be added directly, because they have to be built first. */
const canBeRecommended = ({ id, outOfStock, price }: MenuProduct) =>
  !outOfStock && Boolean(price) && !id.includes('CLSS010WS');

const Separator = () => <Spacer width={spacing.spaceThree} />;

const styles = StyleSheet.create({
  section: { rowGap: spacing.spaceThree, paddingBottom: spacing.spaceFour },
  title: { marginHorizontal: 25 },
  // Room for the cards' shadows.
  list: { paddingHorizontal: 20, paddingVertical: spacing.spaceOne },
});
