import { useNavigation, useRoute, StackActions } from '@react-navigation/native';
import { type DealProduct, ItemTypes, type MenuProduct } from 'client-core';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useAnalytics } from '#/analytics/useAnalytics';
import { useCategoryAnalytics } from '#/analytics/useCategoryAnalytics';
import { BuilderProblem } from '#/features/builder-parts/BuilderProblem';
import { useAddItemToCart } from '#/features/builder-parts/useAddItemToCart';
import { OneProductDeal } from '#/features/deals/list/OneProductDeal';
import { useDealPress } from '#/features/deals/list/useDealPress';
import { CardTypeMap, chooseCardVariant, isPickerVariant } from '#/features/product-cards/chooseCardVariant';
import { MenuCard } from '#/features/product-cards/MenuCard';
import { ProductInterstitial } from '#/features/product-options/ProductInterstitial';
import { colors } from '#/foundation/look/colors';
import { itemContainsOptionsWithTypeCodes } from '#/foundation/products/productUtils';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { openScreen } from '#/navigation/navigationRef';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { useOneAtATime } from '#/state/useOneAtATime';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { OverflowHeaderMenuList } from '#/ui/OverflowHeaderMenuList';
import type { CategorySlot } from '../generateCategories';
import { isFourPack } from '../isFourPack';
import { MenuProblem } from '../MenuProblem';
import { listedDefaults } from '../pizzas/listedDefaults';
import { useFormattedMenuData } from '../useFormattedMenuData';
import { useDealsTest } from './useDealsTest';

/** Categories with a screen of their own. */
const ownScreens = new Map([
  ['pizza', ScreenNames.PizzaScreen],
  ['wings', ScreenNames.WingsScreen],
]);

/** The products of one category, given by its id or its name. */
export function ProductCategoryScreen() {
  const { category } = useRoute<RouteOf<'ProductCategoryScreen'>>().params;
  const navigation = useNavigation();
  useStatusBar({ mode: 'dark' });
  useDealsTest(category === 'deals');

  const ownScreen = ownScreens.get(category);
  useEffect(() => {
    if (ownScreen) navigation.dispatch(StackActions.replace(ownScreen));
  }, [navigation, ownScreen]);

  return (
    <SafeAreaView style={styles.screen}>
      {!ownScreen && <CategoryList key={category} category={category} />}
    </SafeAreaView>
  );
}

function CategoryList({ category }: { category: string }) {
  const key = stringUtils.decaseAndRemoveWhitespace(category);
  const { isLoading, isFailed, retry, ...slots } = useFormattedMenuData();
  const slot = Object.entries(slots).find(([id]) => id === key)?.[1];
  // The slot is empty when the store doesn't have the category.
  const isFound = Boolean(slot) && (isLoading || slot?.id !== '');
  const { logSelectProduct } = useAnalytics();
  const { handleAddItemToCart } = useAddItemToCart();
  const { pressDeal, loadingDealId, oneProductDeal } = useDealPress();
  const [openProduct, setOpenProduct] = useState<MenuProduct>();
  const { run, running } = useOneAtATime();
  const { goBack } = useGoBack();
  useCategoryAnalytics({ data: isFound ? slot : undefined, isLoading });

  const handleCardPress = async (item: MenuProduct, quantity: number) => {
    void logSelectProduct(item, stringUtils.capitalizeEachWord(category));
    const stack = Navigators.MenuNavigator;
    if (item.type === ItemTypes.DISCOUNT) return pressDeal(item.id);
    if (item.type === ItemTypes.MELT || item.type === ItemTypes.PIZZA) {
      const isMelt = item.type === ItemTypes.MELT;
      const params = { itemId: item.id, isMelt, defaults: listedDefaults(item) };
      return openScreen(stack, ScreenNames.PizzaInterstitialModal, params);
    }
    if (!isPickerVariant(CardTypeMap[key] ?? '')) return setOpenProduct(item);
    await run(() => handleAddItemToCart({ item, quantity }), item.id);
  };

  // Uses the category's name, because an id in a link may join several words.
  const title = stringUtils.toTitleCase(slot?.name || category);
  const products = isFound ? listedProducts(category, slot) : [];
  if (isFailed) return <MenuProblem onRetry={retry} />;
  if (isFound && !isLoading && products.length === 0) {
    return (
      <BuilderProblem
        title="Nothing here right now"
        text="This restaurant has nothing of this kind at the moment."
        onLeave={goBack}
      />
    );
  }
  return (
    <>
      <ProductInterstitial
        visible={Boolean(openProduct)}
        item={openProduct}
        close={() => setOpenProduct(undefined)}
      />
      <OneProductDeal {...oneProductDeal} />
      <OverflowHeaderMenuList
        title={isFound ? title : appCopy.menu.categoryNotFound}
        data={products}
        isLoading={isFound && isLoading}
        renderItem={({ item }) => (
          <MenuCard
            product={item}
            variant={chooseCardVariant(item, key)}
            onPress={handleCardPress}
            loading={running.includes(item.id) || item.id === loadingDealId}
          />
        )}
        ListFooterComponent={<CalorieDisclaimer />}
      />
    </>
  );
}

/** The products of a category that can be ordered on their own. */
function listedProducts(category: string, slot?: CategorySlot): MenuProduct[] {
  const products = slot?.products ?? [];
  if (category === 'drinks') return products.filter((drink) => !isFourPack(drink));
  return products.filter((product) =>
    isDeal(product) ? !product.hidden : itemContainsOptionsWithTypeCodes(product),
  );
}

const isDeal = (product: MenuProduct | DealProduct) => product.type === ItemTypes.DISCOUNT;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutralUtility.white } });
