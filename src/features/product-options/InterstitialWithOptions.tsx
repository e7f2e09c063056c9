import type { MenuModifier, MenuProduct } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { convertNutritionToString } from '#/foundation/products/nutritionText';
import { priceOfOptions } from '#/foundation/products/productPrice';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { ScreenModal } from '#/ui/ScreenModal';
import { DescriptionText } from './DescriptionText';
import { choicesByGroup, rowGroups } from './optionChoices';
import { ProductFooter } from './ProductFooter';
import { ProductOptions } from './ProductOptions';
import type { ProductPopupProps } from './productPopup';
import { ProductSheet } from './ProductSheet';
import { TranslucentView } from './TranslucentView';

type InterstitialWithOptionsProps = ProductPopupProps & {
  /** The product is for a step of a deal, so there is no quantity. */
  isDeal?: boolean;
  onDealPress?: (item: MenuProduct, selected: MenuModifier[]) => void;
};

/** The popup for choosing a product's options and adding it to the cart or a deal. */
export function InterstitialWithOptions(props: InterstitialWithOptionsProps) {
  const { visible, close, item, isLoading } = props;
  return (
    <ScreenModal visible={visible} transparent animationType="slide" onRequestClose={close}>
      <TranslucentView close={close} disabled={isLoading} />
      {item ? (
        <Sheet {...props} item={item} />
      ) : (
        visible && <CustomSpinner size="large" style={styles.spinner} />
      )}
    </ScreenModal>
  );
}

function Sheet(props: InterstitialWithOptionsProps & { item: MenuProduct }) {
  const {
    item,
    close,
    selected,
    setSelected,
    modifiers,
    isLoading,
    isDeal = false,
    onDealPress,
    updateMode,
  } = props;
  const { addToCart, addToDeal, updateCart } = appCopy.cartButton;
  const ids = testIds.menu;
  const groups = rowGroups(item, modifiers);
  const nutrition = selected.find((choice) => choice.nutrition?.length)?.nutrition ?? [];

  return (
    <ProductSheet
      productId={item.id}
      product={item}
      onClose={close}
      titleTestID={ids.pizzaInterstitial.header}
      pictureTestID={ids.productInterstitialImage(item.name)}
      testID={ids.interstitialWithOptions.interstitialContent}
    >
      {nutrition.map((entry, index) => (
        <DescriptionText key={index}>{convertNutritionToString(entry)}</DescriptionText>
      ))}
      <ProductOptions
        product={item}
        modifiers={groups}
        modifiersByParentModId={choicesByGroup(groups)}
        selected={selected}
        setSelected={setSelected}
        movesCurrentToEnd={!isLoading}
      />
      {isDeal ? (
        <View style={styles.dealButton}>
          <Button
            title={addToDeal}
            buttonType={ButtonType.Primary}
            onPress={() => onDealPress?.(item, selected)}
            loading={isLoading}
            accessibilityLabel={labels.deals.addItemToDeal}
            accessibilityHint={hints.dealsMenu.tapToAdd}
            testID={ids.dealInterstitialAddToDealButton}
          />
        </View>
      ) : (
        <ProductFooter
          {...props}
          price={priceOfOptions(item, selected)}
          buttonText={updateMode ? updateCart : addToCart}
        />
      )}
    </ProductSheet>
  );
}

const styles = StyleSheet.create({
  spinner: { padding: spacing.spaceTen },
  dealButton: { width: '100%', padding: spacing.spaceFive },
});
