import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { MiniCard } from '#/features/product-cards/MiniCard';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';

type DrinksMenuHubListProps = { products: MenuHubProduct[]; testID: string };

/** The drinks of the menu screen, three to a row. */
export function DrinksMenuHubList({ products, testID }: DrinksMenuHubListProps) {
  const { width } = useWindowDimensions();
  const { logSelectProduct } = useAnalytics();
  const side = width < 370 ? 60 : 80;

  const openDrink = (drink: MenuHubProduct, index: number) => {
    void logSelectProduct(drink, drink.parentCategoryID, { index });
    openScreen(Navigators.MenuNavigator, ScreenNames.ProductInterstitialModal, {
      productId: drink.id,
      category: 'drinks',
      nutritionCopy: drink.nutritionCopy,
      modifierGroupsToShowAlways: ['Sizes'],
    });
  };

  return (
    <View style={styles.grid} testID={testID}>
      {products.map((drink, index) => (
        <View key={drink.id} style={[styles.cell, columns[index % 3]]}>
          <MiniCard
            name={drink.name}
            itemID={drink.id}
            oos={drink.outOfStock}
            source={productPicture(drink.id, '.png')}
            imageStyle={{ width: side, height: side }}
            onPress={() => openDrink(drink, index)}
            label={labels.menuScreen.drinksSection.miniCardButton(drink.name)}
            testID={testIds.menu.drinksSection.miniCardButton(drink.name)}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.spaceFour },
  cell: { width: '33.33%' },
  left: { alignItems: 'flex-start' },
  middle: { alignItems: 'center' },
  right: { alignItems: 'flex-end' },
});

/** Aligns the outer columns with the cards of other sections. */
const columns = [styles.left, styles.middle, styles.right];
