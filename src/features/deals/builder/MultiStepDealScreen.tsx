import { useRoute } from '@react-navigation/native';
import type { DealBuilder } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, SectionList, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '#/analytics/useAnalytics';
import { BuilderProblem } from '#/features/builder-parts/BuilderProblem';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { MultiStepDealScreenSkeleton } from '#/ui/skeletons/MultiStepDealScreenSkeleton';
import { DealBuilderSectionTitles } from '../DealBuilderSectionTitles';
import dealBuilderSelectors from '../dealBuilderSelectors';
import { useDealBuilder } from '../useDealBuilder';
import { useShownDeal } from '../useShownDeal';
import { DealBuilderHeader } from './DealBuilderHeader';
import { DealBuilderItem } from './DealBuilderItem';
import { SectionHeader } from './MultiStepSectionHeader';
import { useSubmitDeal } from './useSubmitDeal';

const ids = testIds.dealBuilder;

/** For it a browser would measure the whole page at each choice. */
const exiting = Platform.OS === 'web' ? undefined : FadeOut;

/** The builder for a deal with several steps, which shows what is chosen and what is missing. */
export function MultiStepDealScreen() {
  const { itemId, cartItemId } = useRoute<RouteOf<'MultiStepDealScreen'>>().params;
  // A link to another deal gives the open screen new parameters.
  return <DealForm key={[itemId, cartItemId].join()} />;
}

function DealForm() {
  const { cartItemId } = useRoute<RouteOf<'MultiStepDealScreen'>>().params;
  const { bottom } = useSafeAreaInsets();
  const { goBack } = useGoBack();
  const [isReady, setIsReady] = useState(false);
  const builder = useDealBuilder(() => setIsReady(true));
  const { data: deal, dealBuilderSections, allSelected, isNewMultiStepDealsExperienceEnabled } = builder;
  const submission = useSubmitDeal(builder);
  useStatusBar({ mode: 'dark' });

  if (builder.isError) {
    return (
      <BuilderProblem
        title="This deal can’t be built"
        text="It couldn’t be loaded, or this restaurant doesn’t offer it."
        onRetry={() => void builder.refetch()}
        onLeave={goBack}
      />
    );
  }
  if (!isReady || !deal) {
    return <MultiStepDealScreenSkeleton testID={ids.multiStepDealBuilderActivityIndicator} />;
  }
  return (
    <Animated.View entering={FadeIn} exiting={exiting} style={[styles.screen, { paddingBottom: bottom }]}>
      <DealBuilderHeader dealBuilder={deal} />
      <DealViewReports deal={deal} />
      {/* The choices can't change while the deal is being sent. */}
      <View style={[styles.steps, { pointerEvents: submission.isSending ? 'none' : 'auto' }]}>
        <SectionList
          sections={dealBuilderSections}
          stickySectionHeadersEnabled={false}
          keyExtractor={({ id }, index) => `${id}--${index}`}
          renderSectionHeader={({ section }) => <SectionHeader section={section} />}
          renderItem={({ item }) => (
            <DealBuilderItem
              isMultiStepDeal
              dealBuilderStep={item}
              index={item.originalIndex}
              addedToDeal={item.sectionTitle === DealBuilderSectionTitles.YourSelections}
              dealId={item.dealBuilderId}
              dealName={item.dealBuilderName}
              cartItemId={cartItemId}
            />
          )}
          ItemSeparatorComponent={Separator}
          ListFooterComponent={<CalorieDisclaimer />}
          testID={ids.sectionList}
        />
      </View>
      {(allSelected || isNewMultiStepDealsExperienceEnabled) && (
        <View style={styles.footer}>
          <Button
            buttonType={ButtonType.Saucy}
            title={submission.title}
            loading={submission.isSending}
            onPress={submission.submit}
            accessibilityHint={hints.dealsMenu.addToCartButton}
            accessibilityLabel={labels.deals.addDealToCart}
            testID={ids.addToCartButton}
          />
        </View>
      )}
    </Animated.View>
  );
}

const Separator = () => <View style={styles.separator} />;

/**
 * Reports the deal and its steps after each choice. Renders nothing; it is a component of its own so that the screen
 * doesn't render at every choice.
 */
function DealViewReports({ deal }: { deal: DealBuilder }) {
  const { dealBuilderSections } = useShownDeal(dealBuilderSelectors.dealBuilderSectionsSelector);
  const choices = useShownDeal(dealBuilderSelectors.selectedDealBuilderItems);
  const { logViewPromotion } = useAnalytics();
  const report = useEffectEvent(() => {
    // Leaves out the steps' products, which are too large for an event.
    const items = dealBuilderSections
      .flatMap(({ data }) => data)
      .map(analyticsUtils.transformPartialProductToFirebaseAnalyticsItem);
    void logViewPromotion({ items, promotion_id: deal.id, promotion_name: deal.name });
  });
  useEffect(() => report(), [deal, choices]);
  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  steps: { flex: 1 },
  separator: { height: 1, backgroundColor: colors.neutral.black200 },
  footer: { padding: spacing.spaceFour, backgroundColor: colors.neutralUtility.white },
});
