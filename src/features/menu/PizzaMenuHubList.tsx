import { StyleSheet, View } from 'react-native';
import { showGlutenFreeWarningAlert } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import { analyticsUtils } from '#/foundation/analyticsUtils';
import { appCopy } from '#/foundation/copy';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { testIds } from '#/foundation/testIds';
import { useAnalytics } from '#/shell/hooks/useAnalytics';
import { openScreen } from '#/shell/navigationRef';
import type { MenuHubProduct } from './menuHubRecords';
import { PizzaCellLean, type PizzaProductInfo } from './PizzaCellLean';

const { createYourOwn } = appCopy.menu.pizza;

export type PizzaMenuHubListProps = { products: MenuHubProduct[]; testID: string };

/** The pizzas of the menu screen, two to a row below the one that the customer makes up. */
export function PizzaMenuHubList({ products, testID }: PizzaMenuHubListProps) {
  const { logSelectItem, logCustomizeItem } = useAnalytics();
  const ownPizza = products.find(({ name }) => name === createYourOwn);
  const recipes = products.filter(({ name }) => name !== createYourOwn);

  const logSelected = (item: MenuHubProduct, index?: number) =>
    void logSelectItem({
      items: [analyticsUtils.transformPartialProductToFirebaseAnalyticsItem(item)],
      item_list_name: item.parentCategoryID,
      ...(index !== undefined && { index }),
    });

  const buildOwnPizza = ({ item }: PizzaProductInfo) => {
    logSelected(item);
    void logCustomizeItem({
      currency: 'USD',
      item_id: item.id,
      tap_text: createYourOwn,
      value: item.price,
    });
    open(ScreenNames.PizzaBuilder, { itemId: item.id });
  };

  const openPizza = ({ item }: PizzaProductInfo) => {
    logSelected(item, products.indexOf(item));
    const { oosDefaults = {} } = item.pizzaProductData ?? {};
    if (Object.keys(oosDefaults).length > 0) {
      return open(ScreenNames.PizzaBuilder, { itemId: item.id, oosDefaults });
    }
    const showPizza = () => open(ScreenNames.PizzaInterstitialModal, { itemId: item.id, isMelt: false });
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

const open = (screen: ScreenNames, params: object) => openScreen(Navigators.MenuNavigator, screen, params);

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
