/*
 * Draws one drink as a square cell around a smaller square tile, all sized from the window width,
 * and reports the drink with its index when pressed.
 */
import type { MenuProduct } from 'client-core';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { productPicture } from '#/foundation/products/productPicture';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { MiniCard } from './MiniCard';

type DrinksItemProps = {
  item: MenuProduct;
  index: number;
  onPress: (item: MenuProduct, index: number) => void;
};

/** A tile for a drink, which scales with the window. */
export function DrinksItem({ item, index, onPress }: DrinksItemProps) {
  const { width } = useWindowDimensions();
  const { id, name, outOfStock = false } = item;
  // The name builds the label and the test id, so a drink without one draws nothing. The hook
  // stays above this return, to run on every render.
  if (!name) return null;

  const square = (side: number) => ({ width: side, height: side });
  // At a window width of 400 the cell is 112, the tile 96 and the picture 72.
  return (
    <View style={[styles.cell, square(width * 0.24 + 16)]} testID={testIds.menu.drinkItem}>
      <MiniCard
        name={name}
        itemID={id}
        oos={outOfStock}
        source={productPicture(id, '.png')}
        containerStyle={square(width * 0.24)}
        imageStyle={square(width * 0.18)}
        onPress={() => onPress(item, index)}
        label={labels.menuScreen.drinksSection.miniCardButton(name)}
        testID={testIds.menu.drinksSection.miniCardButton(name)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ cell: { alignItems: 'center', justifyContent: 'center' } });
