import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { featureFlags } from '#/foundation/featureFlags';
import { testIds } from '#/foundation/testIds';
import { Typography } from '#/ui/Typography';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { isMaxAllowedToppingsWithinFreePriceRange } from './toppingLimit';
import { useShownPizza } from './useShownPizza';

const {
  isMeltSelector,
  numberOfIncludedToppingsSelector,
  selectedCrustSelector,
  toppingUpchargeCopySelector,
} = pizzaBuilderSelectors;

/** Says what toppings cost, where the crust doesn't include all that it takes. */
export function ToppingHint({ isInDeal }: { isInDeal: boolean }) {
  const [{ enabled }] = useDecisionWithVersion(featureFlags.crustAndToppingUpcharges2);
  const price = useShownPizza((state) => toppingUpchargeCopySelector(state, enabled));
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
