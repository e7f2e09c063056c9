/*
 * Lists the products of one deal step, as a wrapped set of drinks or as a list of rows.
 * `useChooseDealProduct` handles the choice, and can hand a product back through `setFries` to
 * have its options picked in the popup first. Rows go through `choose`, while the drinks and the
 * popup's result go straight to `take`. While something is being sent, `sendingId` drives the
 * loading states of the row and the popup.
 */
import { useRoute } from '@react-navigation/native';
import type { MenuProduct } from 'client-core';
import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { DrinksItem } from '#/features/product-cards/DrinksItem';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { getMenuProductUpcharge } from '#/foundation/products/productUtils';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { OverflowHeaderContainer } from '#/ui/OverflowHeaderContainer';
import { DealProductInterstitialModal } from './DealProductInterstitialModal';
import { ProductItem } from './ProductItem';
import { roomBelowBar } from './roomBelowBar';
import { useChooseDealProduct } from './useChooseDealProduct';

/** The list of products for a step of a deal. If the deal has only one step, the choice adds the deal to the cart. */
export function DealProductScreen() {
  const { params } = useRoute<RouteOf<'DealProductScreen'>>();
  const { dealStep, isMultiStepDeal, isComboDeal = false } = params;
  const { goBack } = useGoBack();
  const [{ enabled: isNewExperience }] = useDecisionWithVersion(featureFlags.newMultiStepDealsExperience2);
  // The popup is open while this is set, and closing it just empties it, so no choice is made.
  const [fries, setFries] = useState<MenuProduct>();
  const { choose, take, sendingId } = useChooseDealProduct(params, setFries);
  const title = titleOf(dealStep.name);
  // Only the new experience sorts by extra cost, and only in a deal with several steps. The drinks
  // below don't use this list and keep the order of the step.
  const choices = isNewExperience && isMultiStepDeal ? byUpcharge(dealStep.recipes) : dealStep.recipes;

  // The popup is busy while any product is being sent, a row only for its own id. The keys of the
  // rows include the index, so a product listed twice in a step still gets two different keys.
  return (
    <SafeAreaView style={styles.screen}>
      <DealProductInterstitialModal
        visible={Boolean(fries)}
        item={fries}
        close={() => setFries(undefined)}
        loading={Boolean(sendingId)}
        onDealPress={(item, selectedOptions) => take({ ...item, selectedOptions })}
      />
      <OverflowHeaderContainer isScrolling title={title} onPress={goBack} />
      {holdsDrinks(dealStep) ? (
        <ScrollView contentContainerStyle={[styles.content, roomBelowBar(title)]}>
          <View style={styles.drinks}>
            {dealStep.recipes.map((drink, index) => (
              <DrinksItem key={drink.id} item={drink} index={index} onPress={take} />
            ))}
          </View>
          <CalorieDisclaimer />
        </ScrollView>
      ) : (
        <FlatList
          data={choices}
          keyExtractor={({ id }, index) => `${id} ${index}`}
          contentContainerStyle={[styles.content, roomBelowBar(title)]}
          renderItem={({ item }) => (
            <ProductItem
              product={item}
              isComboDeal={isComboDeal}
              isNewExperience={isNewExperience}
              loading={item.id === sendingId}
              onPress={choose}
            />
          )}
          ListFooterComponent={<CalorieDisclaimer />}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * The check for "melt" comes first and ignores case, so "Pick a Melt" gives the text of the melt
 * category. Other names are shown as they are, and a step without a name gets the general text.
 */
function titleOf(stepName: string): string {
  const { meltCategory, choose } = appCopy.menu.deals;
  return stepName.toLowerCase().includes('melt') ? meltCategory : stepName || choose;
}

/**
 * Sorts a copy, because `sort` changes its array and this one belongs to the route's params. Extra
 * costs of 2, 0 and 1 become 0, 1 and 2, and products with equal costs keep their order.
 */
const byUpcharge = (recipes: MenuProduct[]) =>
  [...recipes].sort((one, other) => getMenuProductUpcharge(one) - getMenuProductUpcharge(other));

/**
 * The step's name decides first, so "Bottled Soda" is enough. Otherwise a single option with
 * "drink" in its type code, on any one of the recipes, turns the whole step into the drinks
 * layout. An option without a code counts as no match.
 */
const holdsDrinks = ({ name, recipes }: { name: string; recipes: MenuProduct[] }) =>
  /drink|bottle/i.test(name) ||
  recipes.some(({ options }) => options.some(({ optionTypeCode = '' }) => /drink/i.test(optionTypeCode)));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  content: { paddingHorizontal: spacing.spaceFive },
  drinks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
