import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { isMaxAllowedToppingsWithinFreePriceRange } from './rules/toppingLimit';
import { useToppingUpchargeCopy } from './usePizzaBuilder';
import { useShownPizza } from './useShownPizza';

const { isMeltSelector, numberOfIncludedToppingsSelector, selectedCrustSelector } = pizzaBuilderSelectors;

/** Shows what toppings cost, unless the price includes as many as the crust allows. */
export function ToppingHint({ isInDeal }: { isInDeal: boolean }) {
  const price = useToppingUpchargeCopy();
  const included = useShownPizza(numberOfIncludedToppingsSelector) ?? 0;
  const areAllFree = useShownPizza((state) =>
    isMaxAllowedToppingsWithinFreePriceRange(selectedCrustSelector(state)),
  );
  const isMelt = useShownPizza(isMeltSelector);
  if (!price || areAllFree || isMelt) return null;
  return (
    <Typography.SmallParagraph
      style={{ color: colors.neutral.black700 }}
      testID={testIds.menu.pizzaBuilder.toppingsUpcharge}
    >
      {appCopy.pizzaBuilder.toppingsUpchargeHint(price, included, isInDeal)}
    </Typography.SmallParagraph>
  );
}
