/*
 * Shows the deals as a list of cards and decides what a press on each one does. `useDealsList`
 * supplies the sorted deals together with the handlers and busy states, and `DealRow` picks a card
 * and an action for each entry. A failed request or an empty list replaces the whole screen with a
 * `BuilderProblem`. A deal with a single product opens in the popup that sits beside the list, and
 * a deal left in the builder is cleared when the screen gets the focus again.
 */
import { useNavigation } from '@react-navigation/native';
import { Categories, type DealProduct, useGetLineupQuery } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useCategoryAnalytics } from '#/analytics/useCategoryAnalytics';
import { BuilderProblem } from '#/features/builder-parts/BuilderProblem';
import { MenuCard } from '#/features/product-cards/MenuCard';
import { MediumCardVariants } from '#/features/product-cards/menuHubRecords';
import { colors } from '#/foundation/look/colors';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useGoBack } from '#/navigation/useGoBack';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useStatusBar } from '#/navigation/useStatusBar';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { OverflowHeaderMenuList } from '#/ui/OverflowHeaderMenuList';
import dealBuilderSelectors from '../dealBuilderSelectors';
import { useDealBuilderActions } from '../useDealBuilderActions';
import { OneProductDeal } from './OneProductDeal';
import { useDealsList } from './useDealsList';

const { wholeCard } = testIds.menu.menuCards;

/** The store's deals. */
export function DealsScreen() {
  useStatusBar({ mode: 'dark' });
  const deals = useDealsList();
  const { data, isLoading, isFetching, isError, oneProductDeal } = deals;
  const { goBack } = useGoBack();
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const hasComeIn = useScreenIsFocused();
  // Held back until the screen has the focus, like the requests in `useStoreDeals`. The deals' own
  // `isLoading` is true during that wait, so the list shows as loading from the start.
  const { data: lineup, isLoading: isLineupLoading } = useGetLineupQuery(
    { categoryId: Categories.LINEUP, storeNumber },
    { skip: !hasComeIn },
  );
  // A refetch counts as loading here too, so the analytics can tell old data from a finished
  // answer.
  useCategoryAnalytics({ data, isLoading: isLoading || isFetching });
  useClearLeftOverDeal(Boolean(oneProductDeal.deal));

  // During a retry `isFetching` is true, so control passes on to the list and its loading state
  // instead of staying on the error.
  if (isError && !isFetching) {
    return (
      <BuilderProblem
        title="No deals to show"
        text="We couldn’t load the deals. Please try again."
        onRetry={() => void deals.refetch()}
        onLeave={goBack}
      />
    );
  }
  // Before the first answer `data` is undefined and this comparison is false. Zero can be reached
  // because `useDealSorting` returns an empty list as it is, without adding the lineup's card.
  if (data?.products.length === 0 && !isFetching) {
    return (
      <BuilderProblem
        title="No deals right now"
        text="This restaurant doesn’t have any at the moment."
        onLeave={goBack}
      />
    );
  }
  return (
    <SafeAreaView style={styles.screen}>
      <OneProductDeal {...oneProductDeal} />
      <OverflowHeaderMenuList
        title="Deals"
        listId={testIds.dealsMenu.scrollID}
        data={data?.products ?? []}
        isLoading={isLoading || isLineupLoading || isFetching}
        renderItem={({ item }) => <DealRow deal={item} deals={deals} lineupText={lineup?.subHeading} />}
        ListFooterComponent={<CalorieDisclaimer />}
      />
    </SafeAreaView>
  );
}

type DealRowProps = { deal: DealProduct; deals: ReturnType<typeof useDealsList>; lineupText?: string };

/**
 * Tries the cases in order: a deal without a type is only reported, the lineup's card opens its
 * own screen, and the rest are real deals. The lineup's card is made in `useDealSorting` with a
 * blank description, so its text is filled in here.
 */
function DealRow({ deal, deals, lineupText }: DealRowProps) {
  const { id, type } = deal;
  if (!type) return <MalformedDeal id={id} />;
  if (id === 'lineup') {
    return (
      <MenuCard
        product={{ ...deal, description: lineupText }}
        variant={MediumCardVariants.MenuVarientTwo}
        onPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen)}
        testID={wholeCard(testIds.deals.lineupCard)}
      />
    );
  }
  // One value decides both the action and the button's text, so they can't disagree: with a
  // payload the press adds to the cart, without one it opens the deal.
  const quickAdd = deals.quickAddOf(deal);
  return (
    <MenuCard
      product={deal}
      variant={MediumCardVariants.MenuVarientOne}
      onPress={() => (quickAdd ? deals.addDealAtOnce(quickAdd) : deals.pressDeal(deal))}
      loading={deals.isBusy(deal)}
      override={quickAdd ? { ctaCopy: appCopy.cartButton.addToCart } : undefined}
      testID={wholeCard(id)}
    />
  );
}

/** Reports the deal once, instead of showing it. */
function MalformedDeal({ id }: { id: string }) {
  // Runs as an effect so that a new render with the same id doesn't report it again.
  useEffect(() => {
    const message = `attempted to render malformed product ${id}`;
    recordAppError({ file: 'DealsScreen', location: 'renderItem', message });
  }, [id]);
  return null;
}

/** Clears a deal that the customer has backed out of, but not one that was just set for the next screen. */
function useClearLeftOverDeal(isChoosing: boolean) {
  const navigation = useNavigation();
  const builderId = useAppSelector(dealBuilderSelectors.builderID);
  const { handleClearDealBuilder } = useDealBuilderActions();
  // Reads the builder's id and the popup's state as they are when the focus comes, so the listener
  // needn't be added anew when they change.
  const clear = useEffectEvent(() => {
    if (builderId && !isChoosing && navigation.isFocused()) handleClearDealBuilder();
  });
  // `addListener` returns its own unsubscribe function, which the effect passes on as its cleanup.
  useEffect(() => navigation.addListener('focus', () => clear()), [navigation]);
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutralUtility.white } });
