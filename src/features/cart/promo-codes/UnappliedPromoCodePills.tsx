import type { CartWarning, PromotionDefinition } from 'client-core';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { AlertTriangleWarning } from '#/ui/icons/alertMarks';
import { Typography } from '#/ui/Typography';
import { isResolvableWarning } from '../promotionOutcome';
import { PromoCodePill } from './PromoCodePill';
import type { PromoWarningText } from './promoWarningText';
import { useOfferPromotedItems } from './useOfferPromotedItems';

type UnappliedPromoCodePillsProps = {
  unappliedPromotions: CartWarning[];
  promotionDefinitions: PromotionDefinition[];
  handlePromoWarnings: (warning: CartWarning) => PromoWarningText | undefined;
  /** Takes a code, or the id of a loyalty offer. */
  handleRemoveCode: (value: string) => Promise<void>;
  isLoading: boolean;
};

/** The promotions whose conditions aren't met yet, each with what is missing. */
export function UnappliedPromoCodePills({
  unappliedPromotions,
  promotionDefinitions,
  handlePromoWarnings,
  handleRemoveCode,
  isLoading,
}: UnappliedPromoCodePillsProps) {
  const offerPromotedItems = useOfferPromotedItems();

  return oneForEachPromotion(unappliedPromotions)
    .filter(isResolvableWarning)
    .map((promotion) => {
      const { code, loyaltyOffer, promotionId } = promotion;
      const definition = promotionDefinitions.find((entry) => entry.promotionId === promotionId);
      const name = definition?.displayName || code;
      const value = code || loyaltyOffer?.loyaltyOfferId;
      const warningText = handlePromoWarnings(promotion)?.warningText;
      if (!name) return null;
      return (
        <View key={promotionId} style={styles.promotion}>
          <PromoCodePill
            onDismiss={() => value && void handleRemoveCode(value)}
            disabled={isLoading}
            showSpinner={isLoading}
            warning={Boolean(warningText)}
            testID={`unappliedPromoCodePillButton-${value}`}
          >
            <Typography.SmallParagraphSemiBold testID={`unappliedPromoCodePillDescription-${value}`}>
              {name}
            </Typography.SmallParagraphSemiBold>
          </PromoCodePill>
          {warningText && (
            <Pressable
              onPress={() => void offerPromotedItems(definition)}
              accessibilityRole="button"
              style={({ pressed }) => [styles.warning, pressed && styles.pressed]}
              testID={`unappliedPromoCodeWarning-${value}`}
            >
              <AlertTriangleWarning />
              <Typography.SmallParagraph style={styles.text}>
                {appCopy.cart.promoCodes.couponIncomplete}
                <Typography.SmallParagraphSemiBold style={styles.missing}>
                  {warningText}
                </Typography.SmallParagraphSemiBold>
              </Typography.SmallParagraph>
            </Pressable>
          )}
        </View>
      );
    });
}

/** Keeps the first warning of each promotion, unless a later one has no typed reason. */
function oneForEachPromotion(warnings: CartWarning[]): CartWarning[] {
  const byPromotion = new Map<string | undefined, CartWarning>();
  for (const warning of warnings) {
    const { promotionId, reasons } = warning;
    if (!byPromotion.has(promotionId) || !reasons?.[0]?.__typename) byPromotion.set(promotionId, warning);
  }
  return [...byPromotion.values()];
}

const styles = StyleSheet.create({
  promotion: { rowGap: spacing.spaceTwo },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.spaceTwo,
    padding: spacing.spaceThree,
    borderRadius: 8,
    backgroundColor: colors.neutral.black100,
  },
  pressed: { backgroundColor: colors.neutral.black200 },
  text: { flex: 1 },
  missing: { color: colors.info.blue700 },
});
