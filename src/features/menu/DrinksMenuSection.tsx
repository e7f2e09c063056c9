import type { MenuProduct } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { DrinksItem } from '#/features/product-cards/DrinksItem';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { testIds } from '#/foundation/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { MenuHubTitleBar } from './MenuHubTitleBar';

export type DrinksMenuSectionProps = {
  items?: MenuProduct[];
  /** The title. */
  category?: string;
};

/** Drinks under a title, each leading to its sizes. */
export function DrinksMenuSection({ items = [], category = '' }: DrinksMenuSectionProps) {
  const { logSelectProduct } = useAnalytics();

  const openDrink = (drink: MenuProduct, index: number) => {
    void logSelectProduct(drink, category, { index });
    openScreen(Navigators.MenuNavigator, ScreenNames.ProductInterstitialModal, {
      productId: drink.id,
      category: 'drinks',
      modifierGroupsToShowAlways: ['Sizes'],
    });
  };

  return (
    <View testID={testIds.menu.menuSections('Drinks')}>
      <MenuHubTitleBar title={category} seeAllLink={false} />
      <View style={styles.row}>
        {items.filter(isSoldSingly).map((drink, index) => (
          <DrinksItem key={`${drink.id}-${index}`} item={drink} index={index} onPress={openDrink} />
        ))}
      </View>
    </View>
  );
}

const isSoldSingly = ({ name, options }: MenuProduct) =>
  Boolean(name) &&
  !options.some(({ modifiers }) => modifiers?.some((modifier) => modifier.name?.toLowerCase() === '4 pack'));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
