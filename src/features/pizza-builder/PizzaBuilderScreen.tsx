import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import { useScreenExit } from '#/navigation/useScreenExit';
import { useStatusBar } from '#/navigation/useStatusBar';
import { useAppStore } from '#/state/storeHooks';
import { screenAlertShow } from '#/ui/screenAlert';
import { CyoPizzaBuilderSkeletonLoaders } from '#/ui/skeletons/CyoPizzaBuilderSkeletonLoaders';
import { PizzaBuilderFooter } from './PizzaBuilderFooter';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { PizzaHeader } from './PizzaHeader';
import { PizzaProblem } from './PizzaProblem';
import { PizzaSectionList, type PizzaSectionListHandle } from './PizzaSectionList';
import { PizzaViewReports } from './PizzaViewReports';
import { isSoldOutSelector, oosWarningsSelector } from './rules/stock';
import { SpecialInstructions, type SpecialInstructionsHandle } from './SpecialInstructions';
import { useIsCartLoading } from './usePizzaBuilder';
import { usePizzaController } from './usePizzaController';
import { useShownPizza } from './useShownPizza';

type PizzaBuilderScreenProps = {
  /** The number of rows to render initially. */
  sectionListItemRender?: number;
};

/** Builds a pizza or melt, for the cart or for a step of a deal. */
export function PizzaBuilderScreen(props: PizzaBuilderScreenProps) {
  const { itemId, cartItemId, dealId, dealStepIndex } = useRoute<RouteOf<'PizzaBuilder'>>().params;
  // Starts over when a link changes the open screen's parameters to another pizza.
  return <PizzaBuilderForm key={[itemId, cartItemId, dealId, dealStepIndex].join()} {...props} />;
}

const edges = ['bottom', 'left', 'right'] as const;

function PizzaBuilderForm({ sectionListItemRender = 10 }: PizzaBuilderScreenProps) {
  const controller = usePizzaController();
  const { handleAddToCart, handleCancel } = controller;
  const { getState } = useAppStore();
  const isLoaded = useShownPizza((state) => pizzaBuilderSelectors.pizzaBuilderIdSelector(state).length > 1);
  const name = useShownPizza(pizzaBuilderSelectors.pizzaBuilderNameSelector);
  const isSoldOut = useShownPizza(isSoldOutSelector);
  const isAddToCartLoading = useIsCartLoading(Boolean(controller.dealStep));
  const [isScrolling, setIsScrolling] = useState(false);
  const list = useRef<PizzaSectionListHandle>(null);
  const instructions = useRef<SpecialInstructionsHandle>(null);
  useStatusBar({ mode: 'dark' });
  useScreenExit({ onExit: () => handleCancel(false) });

  if (isSoldOut || (controller.isError && !isLoaded)) {
    return (
      <SafeAreaView style={[styles.screen, styles.centred]}>
        <PizzaProblem
          soldOutName={isSoldOut ? name : undefined}
          isRetrying={controller.isFetching}
          onRetry={() => void controller.refetch()}
          onLeave={() => handleCancel()}
        />
      </SafeAreaView>
    );
  }
  if (!isLoaded) return <CyoPizzaBuilderSkeletonLoaders edges={edges} />;

  const submit = () => void handleAddToCart();

  const onButtonPress = () => {
    instructions.current?.settle();
    const { crusts, sauces, sizes } = oosWarningsSelector(getState());
    if (sizes) return list.current?.scrollTo('size');
    if (crusts) return list.current?.scrollTo('crust');
    if (!sauces) return submit();
    const { title, subtitle, redBtn, transparentBtn } = appCopy.pizzaBuilder.sauceAlert;
    screenAlertShow({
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
        // The choices can't change while the pizza is being sent.
        style={[styles.list, { pointerEvents: isAddToCartLoading ? 'none' : 'auto' }]}
      >
        <PizzaSectionList
          ref={list}
          dealStep={controller.dealStep}
          initialRows={sectionListItemRender}
          onScrolling={setIsScrolling}
          instructions={<SpecialInstructions ref={instructions} />}
        />
      </KeyboardAvoidingView>
      <PizzaBuilderFooter
        controller={controller}
        isAddToCartLoading={isAddToCartLoading}
        onPress={onButtonPress}
      />
      <PizzaViewReports {...controller} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  centred: { justifyContent: 'center' },
  list: { flex: 1 },
});
