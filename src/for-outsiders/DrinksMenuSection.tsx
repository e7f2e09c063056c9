/*
 * Lists drinks under a title and opens a popup with the options of the one that is pressed. A
 * press is reported first, then the drink is stored and the popup opened. The drink and the open
 * flag are separate states, so closing changes just the flag.
 */
import { Categories, type MenuProduct } from 'client-core';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { MenuHubTitleBar } from '#/features/menu/hub/MenuHubTitleBar';
import { isFourPack } from '#/features/menu/isFourPack';
import { DrinksItem } from '#/features/product-cards/DrinksItem';
import { ProductInterstitial } from '#/features/product-options/ProductInterstitial';
import { testIds } from '#/foundation/texts/testIds';

export type DrinksMenuSectionProps = {
  items?: MenuProduct[];
  /** The title. */
  category?: string;
};

/** Drinks under a title, each leading to its sizes. */
export function DrinksMenuSection({ items = [], category = '' }: DrinksMenuSectionProps) {
  const { logSelectProduct } = useAnalytics();
  /** Stays while the popup goes. */
  const [chosen, setChosen] = useState<MenuProduct>();
  const [isOpen, setIsOpen] = useState(false);

  // The index is the position among the drinks shown, after filtering, not the one in the items
  // passed in.
  const openDrink = (drink: MenuProduct, index: number) => {
    void logSelectProduct(drink, category, { index });
    setChosen(drink);
    setIsOpen(true);
  };

  // Drinks without a name and four-packs are left out. The index is part of each key, so a drink
  // that occurs twice still gets distinct keys.
  return (
    <View testID={testIds.menu.menuSections('Drinks')}>
      <MenuHubTitleBar title={category} seeAllLink={false} />
      <View style={styles.row}>
        {items
          .filter((drink) => drink.name && !isFourPack(drink))
          .map((drink, index) => (
            <DrinksItem key={`${drink.id}-${index}`} item={drink} index={index} onPress={openDrink} />
          ))}
      </View>
      <ProductInterstitial
        visible={isOpen}
        close={() => setIsOpen(false)}
        item={chosen}
        category={Categories.DRINKS}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
