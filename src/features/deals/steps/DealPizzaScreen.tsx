/*
 * Offers the pizzas of one deal step as a grid, with the pizza to build oneself above it.
 * Everything about the step comes from the route's params and is handed on to the next screen, so
 * this screen keeps no choice of its own. A press leads either to the pizza builder or to the
 * popup of a recipe. Two experiments change the texts, the order of name and picture, and the
 * badges with extra costs.
 */
import { useRoute } from '@react-navigation/native';
import type { MenuProduct } from 'client-core';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useAnalytics } from '#/analytics/useAnalytics';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { getRecipeUpchargeAmount } from '#/features/builder-parts/dealUpcharges';
import { PizzaCell } from '#/features/product-cards/PizzaCell';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { RemoteImage } from '#/platform/remoteImage';
import { OverflowHeaderContainer } from '#/ui/OverflowHeaderContainer';
import { Typography } from '#/ui/Typography';
import { roomBelowBar } from './roomBelowBar';
import { useLetGoOfSentDeal } from '../useLetGoOfSentDeal';

const stack = Navigators.MenuNavigator;
const texts = appCopy.menu.deals;
/**
 * Serves both as the tap text in the analytics and as the name by which the own pizza is found
 * among the recipes. If this text no longer equals the name in the data, that pizza stays in the
 * grid and the header disappears.
 */
const { createYourOwn } = appCopy.menu.pizza;

/** Lets the customer fill a deal's step with a pizza: one they build themselves, or a recipe. */
export function DealPizzaScreen() {
  const { params } = useRoute<RouteOf<'DealPizzaScreen'>>();
  const { dealStep, dealStepIndex, dealId, dealName, isMultiStepDeal, cartItemId } = params;
  // The part of the params that both next screens need. The builder gets it spread out, the popup
  // inside `dealInfo`.
  const step = { dealStep, dealStepIndex, dealId, dealName };
  const { goBack } = useGoBack();
  const { logCustomizeItem } = useAnalytics();
  const [{ enabled: isNewExperience }] = useDecisionWithVersion(featureFlags.newMultiStepDealsExperience2);
  const [{ enabled: hasBadges }] = useDecisionWithVersion(featureFlags.recipeUpchargeBadgeInDeals);
  useStatusBar({ mode: 'dark' });
  useLetGoOfSentDeal(dealId);

  // The own pizza is told apart by its name alone. If several recipes have that name, the last one
  // goes into the header and none of them into the grid.
  const ownPizza = dealStep.recipes.findLast(({ name }) => name === createYourOwn);
  const recipes = dealStep.recipes.filter(({ name }) => name !== createYourOwn);
  // A step without a name falls back to the general title, even in the new experience.
  const title = (isNewExperience && dealStep.name) || texts.buildYour;
  // One recipe with an extra cost is enough: amounts of 0, 0 and 2 make this true. The own pizza
  // isn't counted, as the heading is about the recipes below it.
  const isUpgrade = recipes.some(({ options }) => getRecipeUpchargeAmount(options) > 0);

  // Used by the header and by `openRecipe`. A pizza without a price is logged with the value 0.
  const buildPizza = ({ id: itemId, price = 0 }: MenuProduct) => {
    void logCustomizeItem({ currency: 'USD', item_id: itemId, tap_text: createYourOwn, value: price });
    openScreen(stack, ScreenNames.PizzaBuilder, { ...step, itemId, cartItemId });
  };

  // A recipe marked `isCYO` can still be in the grid under another name. It has to go to the
  // builder as well, not to the popup for finished recipes. The `cartItemId` is passed on either
  // way, so a change to an existing cart line keeps its target.
  const openRecipe = (recipe: MenuProduct) => {
    if (recipe.isCYO) return buildPizza(recipe);
    openScreen(stack, ScreenNames.PizzaInterstitialModal, {
      itemId: recipe.id,
      isMelt: false,
      dealInfo: { ...step, isMultiStepDeal },
      cartItemId,
    });
  };

  // The heading above the recipes is part of the own pizza's item. A step without such a pizza
  // therefore shows the grid with no heading.
  return (
    <SafeAreaView style={styles.screen}>
      <OverflowHeaderContainer isScrolling title={title} onPress={goBack} />
      <FlatList
        data={recipes}
        numColumns={2}
        keyExtractor={({ id }) => id}
        contentContainerStyle={[styles.content, roomBelowBar(title)]}
        ListHeaderComponent={
          ownPizza && (
            <CYOPizzaItem
              name={isNewExperience ? texts.createYourOwn : ownPizza.name}
              isNameFirst={isNewExperience}
              heading={recipesHeading(isNewExperience, isUpgrade)}
              onPress={() => buildPizza(ownPizza)}
            />
          )
        }
        renderItem={({ item }) => (
          <PizzaCell
            pizza={item}
            upcharge={hasBadges ? getRecipeUpchargeAmount(item.options) : 0}
            onPress={() => openRecipe(item)}
            hint={hints.dealProductScreen.dealPizzaPressable(item.name)}
            testID={testIds.dealPizzaScreen.pizzaPressable(item.name)}
          />
        )}
      />
    </SafeAreaView>
  );
}

/**
 * The words about upgrading appear only in the new experience; in the old one the heading is
 * fixed, whatever the recipes cost.
 */
function recipesHeading(isNewExperience: boolean, isUpgrade: boolean): string {
  if (!isNewExperience) return 'Popular Specialty Pizzas';
  return isUpgrade ? texts.orUpgradeToARecipe : texts.orChooseARecipe;
}

type CYOPizzaItemProps = { name: string; isNameFirst: boolean; heading: string; onPress: () => void };

/**
 * The picture comes first in the tree in both layouts, and `isNameFirst` only turns the drawing
 * order round by style. The heading stands outside the `Pressable`, so a press on it does nothing.
 */
const CYOPizzaItem = ({ name, isNameFirst, heading, onPress }: CYOPizzaItemProps) => (
  <View style={styles.own}>
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={labels.menuScreen.pizzaSection.cyoPizza}
      accessibilityHint={hints.menu.pizzaSection.cyoPizza}
      testID={testIds.menu.pizzaSection.cyoPizza}
      style={({ pressed }) => [styles.own, isNameFirst && styles.upwards, pressed && styles.pressed]}
    >
      <RemoteImage source={images.CYOPizza} contentFit="contain" style={styles.picture} />
      <Typography.HeadlineOneLight>{name}</Typography.HeadlineOneLight>
    </Pressable>
    <Typography.HeaderTwo accessibilityRole="header" style={styles.heading}>
      {heading}
    </Typography.HeaderTwo>
  </View>
);

/**
 * `own` centres both the outer view and the `Pressable`, so a change to its gap affects the space
 * around the heading as well as that between picture and name.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  content: { paddingHorizontal: spacing.spaceFive },
  own: { alignItems: 'center', rowGap: spacing.spaceTwo },
  upwards: { flexDirection: 'column-reverse' },
  pressed: { opacity: 0.5 },
  picture: { width: 210, height: 130 },
  heading: { marginVertical: spacing.spaceFive, textAlign: 'center' },
});
