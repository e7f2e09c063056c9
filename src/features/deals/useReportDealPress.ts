import { useAnalytics } from '#/analytics/useAnalytics';

/** Reports the press on a deal, as of a product and as of a promotion. */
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
