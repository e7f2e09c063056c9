/*
 * Shows a list of products and sends a press to the right builder, or straight to the cart if
 * there is nothing to build. The products come either from the route, for a promotion, or from the
 * lineup query for the current store. Each press also runs the route's callback and is logged. A
 * failed or empty list is replaced by a message with a way back.
 */
import { useRoute } from '@react-navigation/native';
import { Categories, ItemTypes, type MenuProduct, OptionKeys, useGetLineupQuery } from 'client-core';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useAnalytics } from '#/analytics/useAnalytics';
import { BuilderProblem } from '#/features/builder-parts/BuilderProblem';
import { useAddItemToCart } from '#/features/builder-parts/useAddItemToCart';
import { colors } from '#/foundation/look/colors';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { OverflowHeaderMenuList } from '#/ui/OverflowHeaderMenuList';
import { LineupFooterComponent } from './LineupFooterComponent';
import { LineupProductCard } from './LineupProductCard';

const stack = Navigators.MenuNavigator;

/**
 * The lineup: products that are cheaper when the customer orders at least two. With `categories`, shows the products of
 * a promotion instead.
 */
export function LineupScreen() {
  // The screen can be opened without params, and then shows the lineup.
  const { categories, promotionDefinition, callback } = useRoute<RouteOf<'LineupScreen'>>().params ?? {};
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const { goBack } = useGoBack();
  const { logSelectPromotion } = useAnalytics();
  const { handleAddItemToCart } = useAddItemToCart();
  const { run, running } = useOneAtATime();
  // A promotion brings its products along in the route, so the query is skipped for it.
  const lineup = useGetLineupQuery(
    { categoryId: Categories.LINEUP, storeNumber },
    { skip: Boolean(promotionDefinition) },
  );
  useStatusBar({ mode: 'dark' });

  const { lineup: lineupName, lineupDescription } = appCopy.menu.deals;
  // Undefined means still loading, while an empty array means that there is nothing to offer. The
  // checks below rely on this difference.
  const products = categories ? categories.flatMap((category) => category.products) : lineup.data?.products;
  // Used for analytics only. Without lineup data, as for a promotion, the redeem text takes its
  // place.
  const name = lineup.data?.name ?? appCopy.vellRewards.redeem;

  const handlePress = (item: MenuProduct, quantity: number) => {
    // Runs before any screen opens and for each press, whatever the product's type.
    callback?.();
    const { id: itemId, type, options } = item;
    if (type === ItemTypes.PIZZA) {
      openScreen(stack, ScreenNames.PizzaBuilder, { lineupItem: item, itemId, promotionDefinition });
    } else if (type === ItemTypes.MELT) {
      openScreen(stack, ScreenNames.PizzaInterstitialModal, { itemId, lineupItem: item, isMelt: true });
    } else if (options[0]?.optionTypeCode === OptionKeys.wingSize) {
      // This has to be checked before the plain products, because wings can have the type PRODUCT
      // and would otherwise be added without a chosen size.
      openScreen(stack, ScreenNames.WingsScreen, { lineupItem: item, promotionDefinition });
    } else if (type === ItemTypes.WINGS || type === ItemTypes.PRODUCT) {
      // The id marks this product as running, so that only its own card shows the loading state.
      void run(() => handleAddItemToCart({ item, quantity }), itemId);
    }
    // Doesn't wait for the cart, so the press is logged whether or not the add succeeds. With the
    // name "Lineup" and the product "Fries", it reads "Lineup: Fries".
    void logSelectPromotion({
      items: [analyticsUtils.transformProductToFirebaseAnalyticsItem(item)],
      promotion_id: itemId,
      promotion_name: `${name}: ${item.name}`,
    });
  };

  // The state of the query says nothing about a promotion, whose products don't come from it.
  const isFailed = !categories && lineup.isError;
  // During a retry the message gives way to the loading list. Only a failure offers a retry, as an
  // empty result would have nothing to reload.
  if ((isFailed && !lineup.isFetching) || products?.length === 0) {
    return (
      <BuilderProblem
        title="Nothing to choose from"
        text={
          isFailed
            ? 'We couldn’t load this list. Please try again.'
            : 'We found nothing for this offer. Please try again later.'
        }
        onRetry={isFailed ? () => void lineup.refetch() : undefined}
        onLeave={goBack}
      />
    );
  }
  return (
    <SafeAreaView style={styles.screen} testID={testIds.lineup.lineupScreenScrollView}>
      <OverflowHeaderMenuList
        title={categories ? appCopy.vellRewards.redeem : lineupName}
        subtitle={categories ? undefined : lineupDescription}
        data={products ?? []}
        isLoading={!products}
        renderItem={({ item }) => (
          <LineupProductCard item={item} onPress={handlePress} loading={running.includes(item.id)} />
        )}
        ListFooterComponent={<LineupFooterComponent />}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutralUtility.white } });
