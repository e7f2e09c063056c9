import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { shadows } from '#/foundation/shadows';
import { spacing } from '#/foundation/spacing';
import { testIds } from '#/foundation/testIds';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { useScreenExit } from '#/navigation/useScreenExit';
import { useStatusBar } from '#/navigation/useStatusBar';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { customAlertShow } from '#/ui/customAlert';
import { CyoPizzaBuilderSkeletonLoaders } from '#/ui/CyoPizzaBuilderSkeletonLoaders';
import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import { PizzaHeader } from './PizzaHeader';
import { PizzaProblem } from './PizzaProblem';
import { PizzaSectionList, type PizzaSectionListHandle } from './PizzaSectionList';
import { SpecialInstructions, type SpecialInstructionsHandle } from './SpecialInstructions';
import { isSoldOutSelector } from './stock';
import { usePizzaBuilder } from './usePizzaBuilder';
import { usePizzaViewReports } from './usePizzaViewReports';
import { useShownPizza } from './useShownPizza';

type PizzaBuilderScreenProps = {
  /** Rows that the list draws at first. */
  sectionListItemRender?: number;
};

/** Builds a pizza or melt, for the cart or for a step of a deal. */
export function PizzaBuilderScreen(props: PizzaBuilderScreenProps) {
  const { itemId, cartItemId, dealId, dealStepIndex } = useRoute<RouteOf<'PizzaBuilder'>>().params;
  // A link to another pizza gives the open screen new parameters.
  return <PizzaBuilderForm key={[itemId, cartItemId, dealId, dealStepIndex].join()} {...props} />;
}

const edges = ['bottom', 'left', 'right'] as const;

function PizzaBuilderForm({ sectionListItemRender = 10 }: PizzaBuilderScreenProps) {
  const builder = usePizzaBuilder();
  const { handleAddToCart, handleCancel, isAddToCartLoading, oosWarnings, pizzaBuilder, updateMode } =
    builder;
  const { goBack } = useGoBack();
  const isSoldOut = useShownPizza(isSoldOutSelector);
  const [isScrolling, setIsScrolling] = useState(false);
  const list = useRef<PizzaSectionListHandle>(null);
  const instructions = useRef<SpecialInstructionsHandle>(null);
  useStatusBar({ mode: 'dark' });
  useScreenExit({ onExit: () => handleCancel(false) });
  usePizzaViewReports(builder);

  const isLoaded = pizzaBuilder.builder.id.length > 1;
  if (isSoldOut || (builder.isError && !isLoaded)) {
    return (
      <SafeAreaView style={[styles.screen, styles.centred]}>
        <PizzaProblem
          soldOutName={isSoldOut ? pizzaBuilder.builder.name : undefined}
          isRetrying={builder.isFetching}
          onRetry={() => void builder.refetch()}
          onLeave={() => handleCancel()}
        />
      </SafeAreaView>
    );
  }
  if (!isLoaded) return <CyoPizzaBuilderSkeletonLoaders edges={edges} />;

  const isInDeal = updateMode !== UpdateModes.addToCart && updateMode !== UpdateModes.updateCart;
  const submit = () =>
    // In every other case the builder's controller leads on.
    void handleAddToCart({ onSuccess: updateMode === UpdateModes.addToCart ? goBack : undefined });

  const onButtonPress = () => {
    instructions.current?.settle();
    if (oosWarnings.sizes) return list.current?.scrollTo('size');
    if (oosWarnings.crusts) return list.current?.scrollTo('crust');
    if (!oosWarnings.sauces) return submit();
    const { title, subtitle, redBtn, transparentBtn } = appCopy.pizzaBuilder.sauceAlert;
    customAlertShow({
      title,
      subTitle: subtitle,
      redButtonText: redBtn,
      transparentButtonText: transparentBtn,
      shouldShowTransparentButton: true,
      onTransparentButtonPress: submit,
    });
    list.current?.scrollTo('sauce');
  };

  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      <PizzaHeader isScrolling={isScrolling} onCancel={() => handleCancel()} />
      <KeyboardAvoidingView
        behavior="height"
        keyboardVerticalOffset={0}
        testID={testIds.pizzaBuilderScreen.keyboardAvoidingView}
        // What was sent is what the screen goes on showing.
        style={[styles.list, { pointerEvents: isAddToCartLoading ? 'none' : 'auto' }]}
      >
        <PizzaSectionList
          ref={list}
          dealStep={builder.dealStep}
          initialRows={sectionListItemRender}
          onScrolling={setIsScrolling}
          instructions={<SpecialInstructions ref={instructions} />}
        />
      </KeyboardAvoidingView>
      {isInDeal ? (
        <View style={styles.footer}>
          <Button
            title={builder.buttonCopy}
            buttonType={ButtonType.Primary}
            smallHeight
            onPress={onButtonPress}
            loading={isAddToCartLoading}
            testID={testIds.pizzaBuilderScreen.addToDeal}
          />
        </View>
      ) : (
        <QuantityPickerFooter
          // There is no price yet while the size or crust is open.
          price={builder.promotionDefinition || !pizzaBuilder.selectedCrust ? undefined : pizzaBuilder.price}
          quantity={pizzaBuilder.quantity}
          increment={builder.increment}
          decrement={builder.decrement}
          addToCart={onButtonPress}
          maxQuantity={10}
          loading={isAddToCartLoading || pizzaBuilder.isPriceLoading}
          disabled={isAddToCartLoading}
          buttonText={builder.buttonCopy}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  centred: { justifyContent: 'center' },
  list: { flex: 1 },
  footer: {
    padding: spacing.spaceFour,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.quantityPickerFooterShadow,
  },
});
