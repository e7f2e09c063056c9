import { useRoute } from '@react-navigation/native';
import { Portion } from 'client-core';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BuilderHeaderCancelButton } from '#/features/builder-parts/BuilderHeaderCancelButton';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { plainText } from '#/foundation/texts/plainText';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import type { RootState } from '#/state/rootState';
import { Typography } from '#/ui/Typography';
import { FadingText } from './FadingText';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { useShownPizza } from './useShownPizza';

const ids = testIds.pizzaHeader;
const heightTime = 700;

type PizzaHeaderProps = {
  accessibilityLabel?: string;
  accessibilityHint?: string;
  isScrolling: boolean;
  onCancel: () => void;
};

/** Shows the pizza's name and a summary of its ingredients, which is shorter once the list is scrolled. */
export function PizzaHeader({
  accessibilityLabel,
  accessibilityHint,
  isScrolling,
  onCancel,
}: PizzaHeaderProps) {
  const { top } = useSafeAreaInsets();
  const title = useTitle();
  const summary = useShownPizza(summarySelector);
  const description = useShownPizza(pizzaBuilderSelectors.headerDescriptionSelector);
  const nutrition = useShownPizza(pizzaBuilderSelectors.selectedNutritionSelector);
  const { animatedHeight, setContentHeight } = useAnimatedHeight();

  return (
    <Animated.View
      style={[styles.header, animatedHeight]}
      aria-label={accessibilityLabel ?? title}
      accessibilityHint={accessibilityHint ?? description}
      testID={ids.container}
    >
      <View
        style={[styles.content, { paddingTop: top + spacing.spaceFour }]}
        onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
      >
        <Typography.HeaderTwo accessibilityRole="header" style={styles.title} testID={ids.title}>
          {title.toUpperCase()}
        </Typography.HeaderTwo>
        <FadingText
          text={isScrolling ? '' : summary}
          Text={Typography.LargeParagraphSemiBold}
          fadeIn={1100}
          fadeOut={420}
          delay={heightTime}
          testID={ids.ingredientList}
        />
        <FadingText text={description} Text={Typography.SmallParagraph} testID={ids.featureList} />
        <FadingText text={nutrition} Text={Typography.HintText} testID={ids.nutrition} />
        <BuilderHeaderCancelButton testID={ids.cancelButton} onPress={onCancel} />
      </View>
    </Animated.View>
  );
}

function useTitle(): string {
  const { dealStep } = useRoute<RouteOf<'PizzaBuilder'>>().params;
  return useShownPizza((state) =>
    // A pizza outside a deal must not be named after a deal that was left unfinished.
    dealStep
      ? pizzaBuilderSelectors.headerTitleSelector(state, dealStep)
      : plainText(pizzaBuilderSelectors.pizzaBuilderNameSelector(state)),
  );
}

/** "Large | Hand-Tossed | Extra Marinara" */
function summarySelector(state: RootState): string {
  const size = pizzaBuilderSelectors.selectedSizeSelector(state);
  const crust = pizzaBuilderSelectors.selectedCrustSelector(state);
  const sauce = pizzaBuilderSelectors.selectedSauceSelector(state);
  const amount = sauce?.portion === Portion.REGULAR ? '' : stringUtils.capitalizeFirstLetter(sauce?.portion);
  const sauceText = sauce && [amount, sauce.name].filter(Boolean).join(' ');
  return [size?.name, crust?.name, sauceText].filter(Boolean).join(' | ');
}

/** Animates the header's height when its content changes. */
function useAnimatedHeight() {
  const [contentHeight, setContentHeight] = useState(220);
  const height = useSharedValue(contentHeight);
  const animatedHeight = useAnimatedStyle(() => ({ height: height.get() }));
  useEffect(() => {
    const easing = Easing.bezier(0.25, 0, 0.25, 1);
    height.set(withTiming(contentHeight, { duration: heightTime, easing }));
  }, [contentHeight, height]);
  return { animatedHeight, setContentHeight };
}

const styles = StyleSheet.create({
  header: {
    overflow: 'hidden',
    zIndex: 1,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.checkoutHeaderShadow,
  },
  content: { position: 'absolute', top: 0, left: 0, right: 0, paddingHorizontal: spacing.spaceFive },
  title: { textAlign: 'center' },
});
