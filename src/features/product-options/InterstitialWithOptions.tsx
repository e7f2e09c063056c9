import type { MenuModifier, MenuProduct } from 'client-core';
import { Modal, StyleSheet, View } from 'react-native';
import { appCopy } from '#/foundation/copy';
import { hints } from '#/foundation/hints';
import { labels } from '#/foundation/labels';
import { convertNutritionToString } from '#/foundation/nutritionText';
import { priceOfOptions } from '#/foundation/productPrice';
import { spacing } from '#/foundation/spacing';
import { testIds } from '#/foundation/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import { Typography } from '#/ui/Typography';
import { DescriptionText } from './DescriptionText';
import { choicesByGroup, rowGroups } from './optionChoices';
import { ProductOptions } from './ProductOptions';
import { type ProductPopupProps, useSubmitProduct } from './productPopup';
import { ProductSheet } from './ProductSheet';
import { TranslucentView } from './TranslucentView';

export type InterstitialWithOptionsProps = ProductPopupProps & {
  /** The product fills a step of a deal: one button, and no quantity. */
  isDeal?: boolean;
  onDealPress?: (item: MenuProduct, selected: MenuModifier[]) => void;
};

/** A product's popup over a screen: its options, and into the cart or the deal. */
export function InterstitialWithOptions(props: InterstitialWithOptionsProps) {
  const { visible, close, item, isLoading } = props;
  return (
    <Modal visible={visible} transparent animationType="slide" onRequestClose={close}>
      <TranslucentView close={close} disabled={isLoading} />
      {item ? (
        <Sheet {...props} item={item} />
      ) : (
        visible && <CustomSpinner size="large" style={styles.spinner} />
      )}
    </Modal>
  );
}

function Sheet(props: InterstitialWithOptionsProps & { item: MenuProduct }) {
  const { item, close, selected, setSelected, modifiers, isLoading, isDeal = false, onDealPress } = props;
  const { addToDeal } = appCopy.cartButton;
  const ids = testIds.menu;
  const groups = rowGroups(item, modifiers);
  const nutrition = selected.find((choice) => choice.nutrition?.length)?.nutrition ?? [];

  return (
    <ProductSheet
      productId={item.id}
      onClose={close}
      pictureTestID={ids.productInterstitialImage(item.name)}
      testID={ids.interstitialWithOptions.interstitialContent}
    >
      <Typography.InterstitialTitle testID={ids.pizzaInterstitial.header}>
        {item.name}
      </Typography.InterstitialTitle>
      {Boolean(item.description) && <DescriptionText>{item.description}</DescriptionText>}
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
        <CartFooter {...props} />
      )}
    </ProductSheet>
  );
}

function CartFooter(props: InterstitialWithOptionsProps & { item: MenuProduct }) {
  const { item, selected, quantity, setQuantity, isLoading, updateMode = false } = props;
  const { addToCart, updateCart } = appCopy.cartButton;
  const submit = useSubmitProduct(props);
  return (
    <QuantityPickerFooter
      price={priceOfOptions(item, selected) * quantity}
      quantity={quantity}
      increment={() => setQuantity(quantity + 1)}
      decrement={() => setQuantity(Math.max(1, quantity - 1))}
      maxQuantity={10}
      loading={isLoading}
      addToCart={() => void submit()}
      buttonText={updateMode ? updateCart : addToCart}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { padding: spacing.spaceTen },
  dealButton: { width: '100%', padding: spacing.spaceFive },
});
