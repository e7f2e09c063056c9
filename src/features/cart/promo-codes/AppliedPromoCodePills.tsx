import type { AppliedPromotion, PromotionDefinition } from 'client-core';
import { Typography } from '#/ui/Typography';
import { PromoCodePill } from './PromoCodePill';

type AppliedPromoCodePillsProps = {
  appliedPromotions: AppliedPromotion[];
  promotionDefinitions: PromotionDefinition[];
  /** Takes a code, or the id of a loyalty offer. */
  handleRemoveCode: (value: string) => Promise<void>;
  isLoading: boolean;
};

export const AppliedPromoCodePills = ({
  appliedPromotions,
  promotionDefinitions,
  handleRemoveCode,
  isLoading,
}: AppliedPromoCodePillsProps) =>
  appliedPromotions.map((promotion) => {
    const { code, loyaltyOfferIds, name } = promotion;
    const value = code || loyaltyOfferIds?.[0];
    return (
      <PromoCodePill
        key={value}
        onDismiss={() => value && void handleRemoveCode(value)}
        disabled={isLoading}
        showSpinner={isLoading}
      >
        <Typography.SmallParagraphSemiBold>
          {name || nameOfCode(code, promotionDefinitions)}
        </Typography.SmallParagraphSemiBold>
      </PromoCodePill>
    );
  });

const nameOfCode = (code: string | undefined, definitions: PromotionDefinition[]) =>
  definitions.find(({ privateMetafields }) =>
    privateMetafields?.some(({ key, value }) => key === 'coupon-code' && value === code),
  )?.displayName;
