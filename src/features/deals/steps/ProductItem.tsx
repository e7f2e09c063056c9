import { ItemTypes, type MenuProduct } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { MenuCard } from '#/features/product-cards/MenuCard';
import { HalfCardVariants, MediumCardVariants } from '#/features/product-cards/menuHubRecords';
import { getMenuProductUpcharge } from '#/foundation/products/productUtils';
import { testIds } from '#/foundation/texts/testIds';

type ProductItemProps = {
  product: MenuProduct;
  isComboDeal: boolean;
  isNewExperience: boolean;
  loading: boolean;
  onPress: (product: MenuProduct) => void;
};

/** One of the products to choose from in a step of a deal. */
export function ProductItem(props: ProductItemProps) {
  const { product, isComboDeal, isNewExperience, loading, onPress } = props;
  const isMeal = isComboDeal || product.type === ItemTypes.MELT || /salad|sandwich/i.test(product.name);
  const halfCard = HalfCardVariants[isNewExperience ? 'HalfCardVarientDeal' : 'HalfCardVarientTwo'];
  return (
    <View style={styles.card}>
      <MenuCard
        product={product}
        variant={isMeal ? MediumCardVariants.MenuVarientThree : halfCard}
        override={{ upcharge: isNewExperience && !isMeal ? getMenuProductUpcharge(product) : 0 }}
        loading={loading}
        onPress={onPress}
        testID={testIds.dealProductScreen.dealItemSelectionPressable(product.id)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: 16 } });
