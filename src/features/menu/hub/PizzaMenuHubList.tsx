import { StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { PizzaCell } from '#/features/product-cards/PizzaCell';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { openPizza } from '../pizzas/openPizza';

const { createYourOwn } = appCopy.menu.pizza;

type PizzaMenuHubListProps = { products: MenuHubProduct[]; testID: string };

/** The pizzas of the menu screen: "Create Your Own" on top, and the others in rows of two. */
export function PizzaMenuHubList({ products, testID }: PizzaMenuHubListProps) {
  const { logSelectProduct, logCustomizeItem } = useAnalytics();
  const ownPizza = products.find(({ name }) => name === createYourOwn);
  const recipes = products.filter(({ name }) => name !== createYourOwn);

  const buildOwnPizza = (item: MenuHubProduct) => {
    void logSelectProduct(item, item.parentCategoryID);
    void logCustomizeItem({
      currency: 'USD',
      item_id: item.id,
      tap_text: createYourOwn,
      value: item.price,
    });
    openScreen(Navigators.MenuNavigator, ScreenNames.PizzaBuilder, { itemId: item.id });
  };

  const openRecipe = (item: MenuHubProduct) => {
    void logSelectProduct(item, item.parentCategoryID, { index: products.indexOf(item) });
    openPizza({ ...item, oosDefaults: item.pizzaProductData?.oosDefaults });
  };

  return (
    <View style={styles.grid} testID={testID}>
      {ownPizza && (
        <PizzaCell
          isCYO
          pizza={ownPizza}
          onPress={() => buildOwnPizza(ownPizza)}
          testID={testIds.menu.pizzaSection.cyoPizza}
        />
      )}
      {recipes.map((item) => (
        <PizzaCell
          key={item.id}
          pizza={item}
          onPress={() => openRecipe(item)}
          testID={testIds.menu.menuSectionItem(item.parentCategoryID)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
