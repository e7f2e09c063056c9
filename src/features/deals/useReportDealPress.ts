import { useAnalytics } from '#/analytics/useAnalytics';

/** Reports a press on a deal, both as a product and as a promotion. */
export function useReportDealPress() {
  const { logSelectProduct, logSelectPromotion } = useAnalytics();

  return (deal: { id: string; name: string }, place?: { index: number }): void => {
    const promotion = { promotion_id: deal.id, promotion_name: deal.name };
    void logSelectProduct(deal, 'Deals', { ...promotion, ...place });
    void logSelectPromotion({
      creative_name: deal.name,
      creative_slot: deal.id,
      items: [deal],
      ...promotion,
    });
  };
}
