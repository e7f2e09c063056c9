import type { MenuProduct } from 'client-core';
import { SectionList, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '#/analytics/useAnalytics';
import { PizzaCell } from '#/features/product-cards/PizzaCell';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { OverflowHeaderContainer } from '#/ui/OverflowHeaderContainer';
import { SkeletonPizzaScreen } from '#/ui/skeletons/SkeletonPizzaScreen';
import { Typography } from '#/ui/Typography';
import { useScrolledPast } from '#/ui/useScrolledPast';
import { MenuProblem } from '../MenuProblem';
import { useFormattedMenuData } from '../useFormattedMenuData';
import { openPizza } from './openPizza';
import { soldOutDefaults } from './soldOutDefaults';
import { type PizzaEntry, type PizzaSection, usePizzaScreen } from './usePizzaScreen';

const AnimatedSectionList = Animated.createAnimatedComponent(
  SectionList<PizzaSection['data'][0], PizzaSection>,
);
const { createYourOwn } = appCopy.menu.pizza;
const ids = testIds.menu.pizzaSection;

/** All pizzas: "Create Your Own" on top, then the recipes grouped by line. */
export function PizzaScreen() {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const { bottom } = useSafeAreaInsets();
  const { pizza: category, isLoading, isFailed, retry } = useFormattedMenuData();
  const { listSections } = usePizzaScreen(category);
  const { logSelectProduct, logCustomizeItem } = useAnalytics();
  const { isPast, hasPassed, onScroll } = useScrolledPast(1);
  const titleFade = useAnimatedStyle(() => ({ opacity: withTiming(isPast.get() ? 0 : 1) }));
  const ownPizza = category.products.find(({ name }) => name === createYourOwn);

  const buildOwnPizza = (item: MenuProduct) => {
    void logCustomizeItem({
      currency: 'USD',
      item_id: item.id,
      tap_text: createYourOwn,
      value: item.price ?? 0,
    });
    void logSelectProduct(item, 'pizza');
    openScreen(Navigators.MenuNavigator, ScreenNames.PizzaBuilder, { itemId: item.id });
  };

  const openRecipe = (item: MenuProduct) => {
    void logSelectProduct(item, 'pizza');
    openPizza({ ...item, oosDefaults: soldOutDefaults(item) });
  };

  if (isFailed) return <MenuProblem onRetry={retry} />;
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <OverflowHeaderContainer isScrolling={hasPassed} title={category.name || 'PIZZA'} onPress={goBack} />
      {isLoading ? (
        <SkeletonPizzaScreen />
      ) : (
        <AnimatedSectionList
          sections={listSections}
          keyExtractor={(_grid, index) => String(index)}
          stickySectionHeadersEnabled={false}
          onScroll={onScroll}
          scrollEventThrottle={16}
          // The cart button lies over the end of the list.
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 50 }]}
          ListHeaderComponent={
            <>
              <Animated.View style={titleFade}>
                <Typography.HeaderOne accessibilityRole="header" style={styles.title}>
                  Pizza
                </Typography.HeaderOne>
              </Animated.View>
              {ownPizza && (
                <PizzaCell
                  isCYO
                  pizza={ownPizza}
                  onPress={() => buildOwnPizza(ownPizza)}
                  testID={ids.cyoPizza}
                />
              )}
            </>
          }
          renderSectionHeader={({ section: { title } }) => (
            <Typography.HeaderTwo
              accessibilityRole="header"
              style={styles.sectionTitle}
              testID={ids.sectionTitle(title)}
            >
              {title}
            </Typography.HeaderTwo>
          )}
          renderItem={({ item: { pizzaInfos } }) => <PizzaGrid pizzas={pizzaInfos} onPress={openRecipe} />}
          ListFooterComponent={CalorieDisclaimer}
        />
      )}
    </SafeAreaView>
  );
}

function PizzaGrid({ pizzas, onPress }: { pizzas: PizzaEntry[]; onPress: (pizza: MenuProduct) => void }) {
  return (
    <View style={styles.grid}>
      {pizzas.map(({ pizza, recipe, isNew }, index) => (
        <PizzaCell
          key={pizza.id}
          pizza={pizza}
          isNew={isNew}
          onPress={() => onPress(pizza)}
          isLastRow={index >= pizzas.length - 2}
          testID={`${recipe}-${pizza.name}Pizza`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  content: { paddingHorizontal: spacing.spaceFive },
  title: { marginBottom: spacing.spaceFive },
  sectionTitle: { marginVertical: spacing.spaceFive, textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});
