import type { DealStep } from 'client-core';
import { FlatList, StyleSheet } from 'react-native';
import { getSizeUpchargeAmount } from '#/features/builder-parts/dealUpcharges';
import { ModifierPill } from '#/features/builder-parts/ModifierPill';
import { testIds } from '#/foundation/texts/testIds';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { isSizeInStock } from '../rules/stock';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';
import { useShownPizza } from '../useShownPizza';

/** The available sizes of a deal's pizza, with their upcharges. */
export function SizePills({ dealStep, itemId }: { dealStep: DealStep; itemId: string }) {
  const { setSize } = usePizzaBuilderActions();
  const sizes = useShownPizza(pizzaBuilderSelectors.sizesAndCrustsSelector).filter(isSizeInStock);
  const selectedId = useShownPizza(pizzaBuilderSelectors.selectedSizeSelector)?.id;
  const options = dealStep.recipes.find(({ id }) => id === itemId)?.options ?? [];
  if (sizes.length < 2) return null;
  return (
    <FlatList
      horizontal
      data={sizes}
      extraData={selectedId}
      renderItem={({ item }) => (
        <ModifierPill
          modifier={item}
          isSelected={item.id === selectedId}
          onPress={(size) => {
            if (size.id !== selectedId) setSize(size);
          }}
          upchargePrice={getSizeUpchargeAmount(item, options)}
          testId={testIds.menu.interstitialWithOptions.modifierPill(item.id)}
        />
      )}
      keyExtractor={({ id }) => id}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.pills}
    />
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 14 },
  pills: { flexGrow: 1, justifyContent: 'center', paddingRight: 15 },
});
