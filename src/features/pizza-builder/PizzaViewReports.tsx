import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { appCopy } from '#/foundation/texts/copy';
import { useAppSelector } from '#/state/storeHooks';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import type { usePizzaController } from './usePizzaController';
import { useShownPizza } from './useShownPizza';

const { transformPartialProductToFirebaseAnalyticsItem } = analyticsUtils;

type PizzaViewReportsProps = Pick<
  ReturnType<typeof usePizzaController>,
  'dealStep' | 'dealId' | 'dealName' | 'navParams'
>;

/**
 * Reports the customer's own pizza whenever it changes, and once the promotion that led here. Renders nothing; it is a
 * component of its own so that the screen doesn't render at every choice.
 */
export function PizzaViewReports({ dealStep, dealId, dealName, navParams }: PizzaViewReportsProps) {
  const pizzaBuilder = useShownPizza(pizzaBuilderSelectors.pizzaBuilderSelector);
  const { logViewPizzaBuilder, logViewPromotion } = useAnalytics();
  const { builder } = pizzaBuilder;
  const isOwnPizza = !dealStep && builder.name === appCopy.menu.pizza.createYourOwn;

  const reportPizza = useEffectEvent(() => void logViewPizzaBuilder(pizzaBuilder, dealName, dealId));
  useEffect(() => {
    if (isOwnPizza) reportPizza();
  }, [isOwnPizza, pizzaBuilder]);

  const { lineupItem } = navParams;
  const isSingleStepDeal = useAppSelector(dealBuilderSelectors.isSingleStepDealSelector);
  const isPromoted = Boolean(builder.id && (lineupItem || (dealStep && dealId && isSingleStepDeal)));
  const reportPromotion = useEffectEvent(
    () =>
      void logViewPromotion({
        items: [transformPartialProductToFirebaseAnalyticsItem(lineupItem ?? builder)],
        promotion_id: lineupItem?.id ?? dealId,
        promotion_name: lineupItem?.name ?? dealName,
      }),
  );
  useEffect(() => {
    if (isPromoted) reportPromotion();
  }, [isPromoted]);
  return null;
}
