import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { useButtonCopy } from './usePizzaBuilder';
import type { usePizzaController } from './usePizzaController';
import { useShownPizza } from './useShownPizza';

type PizzaBuilderFooterProps = {
  controller: ReturnType<typeof usePizzaController>;
  isAddToCartLoading: boolean;
  onPress: () => void;
};

/** The button that adds the pizza to the cart or the deal, with its price. */
export function PizzaBuilderFooter({ controller, isAddToCartLoading, onPress }: PizzaBuilderFooterProps) {
  const { dealStep, decrement, increment, promotionDefinition, updateMode } = controller;
  const buttonCopy = useButtonCopy(updateMode, Boolean(dealStep));
  const quantity = useShownPizza(pizzaBuilderSelectors.quantitySelector);
  const price = useShownPizza(pizzaBuilderSelectors.priceSelector);
  const hasCrust = useShownPizza((state) => Boolean(pizzaBuilderSelectors.selectedCrustSelector(state)));
  // Deferred, because most prices arrive before a spinner would be noticed.
  const isPriceLoading = useDeferredValue(useShownPizza(pizzaBuilderSelectors.isPriceLoadingSelector));

  if (updateMode !== UpdateModes.addToCart && updateMode !== UpdateModes.updateCart) {
    return (
      <View style={styles.footer}>
        <Button
          title={buttonCopy}
          buttonType={ButtonType.Primary}
          smallHeight
          onPress={onPress}
          loading={isAddToCartLoading}
          testID={testIds.pizzaBuilderScreen.addToDeal}
        />
      </View>
    );
  }
  return (
    <QuantityPickerFooter
      // There is no price until size and crust are chosen.
      price={promotionDefinition || !hasCrust ? undefined : price}
      quantity={quantity}
      increment={increment}
      decrement={decrement}
      addToCart={onPress}
      maxQuantity={10}
      loading={isAddToCartLoading || isPriceLoading}
      disabled={isAddToCartLoading}
      buttonText={buttonCopy}
    />
  );
}

const styles = StyleSheet.create({
  footer: {
    padding: spacing.spaceFour,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.quantityPickerFooterShadow,
  },
});
