import { StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { showGlutenFreeWarningAlert } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import { PizzaCellLean, type PizzaProductInfo } from '#/features/product-cards/PizzaCellLean';
import { appCopy } from '#/foundation/copy';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { testIds } from '#/foundation/testIds';
import { openScreen } from '#/navigation/navigationRef';
import type { MenuHubProduct } from './hub/menuHubRecords';

const { createYourOwn } = appCopy.menu.pizza;

export type PizzaMenuHubListProps = { products: MenuHubProduct[]; testID: string };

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
    openScreen(stack, ScreenNames.PizzaBuilder, { itemId: item.id });
  };

  const openPizza = ({ item }: PizzaProductInfo) => {
    void logSelectProduct(item, item.parentCategoryID, { index: products.indexOf(item) });
    const { oosDefaults = {} } = item.pizzaProductData ?? {};
    if (Object.keys(oosDefaults).length > 0) {
      return openScreen(stack, ScreenNames.PizzaBuilder, { itemId: item.id, oosDefaults });
    }
    const showPizza = () =>
      openScreen(stack, ScreenNames.PizzaInterstitialModal, { itemId: item.id, isMelt: false });
    if (item.glutenFree) showGlutenFreeWarningAlert(showPizza);
    else showPizza();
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
          onPress={openPizza}
          testID={testIds.menu.menuSectionItem(item.parentCategoryID)}
        />
      ))}
    </View>
  );
}

const stack = Navigators.MenuNavigator;

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
