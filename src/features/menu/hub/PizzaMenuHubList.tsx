import { StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { PizzaCellLean, type PizzaProductInfo } from '#/features/product-cards/PizzaCellLean';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { openPizza } from '../pizzas/openPizza';

const { createYourOwn } = appCopy.menu.pizza;

type PizzaMenuHubListProps = { products: MenuHubProduct[]; testID: string };

/** The pizzas of the menu screen, two to a row below the one that the customer makes up. */
export function PizzaMenuHubList({ products, testID }: PizzaMenuHubListProps) {
  const { logSelectProduct, logCustomizeItem } = useAnalytics();
  const ownPizza = products.find(({ name }) => name === createYourOwn);
  const recipes = products.filter(({ name }) => name !== createYourOwn);

  const buildOwnPizza = ({ item }: PizzaProductInfo) => {
    void logSelectProduct(item, item.parentCategoryID);
    void logCustomizeItem({
      currency: 'USD',
      item_id: item.id,
      tap_text: createYourOwn,
      value: item.price,
    });
    openScreen(Navigators.MenuNavigator, ScreenNames.PizzaBuilder, { itemId: item.id });
  };

  const openRecipe = ({ item }: PizzaProductInfo) => {
    void logSelectProduct(item, item.parentCategoryID, { index: products.indexOf(item) });
    openPizza({ ...item, oosDefaults: item.pizzaProductData?.oosDefaults });
  };

  return (
    <View style={styles.grid} testID={testID}>
      {ownPizza && (
        <PizzaCellLean
          isCYO
          productInfo={{ item: ownPizza, index: products.indexOf(ownPizza) }}
          onPress={buildOwnPizza}
          testID={testIds.menu.pizzaSection.cyoPizza}
        />
      )}
      {recipes.map((item, index) => (
        <PizzaCellLean
          key={item.key}
          productInfo={{ item, index }}
          onPress={openRecipe}
          testID={testIds.menu.menuSectionItem(item.parentCategoryID)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
