import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, type ViewToken } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { loadContentCards } from '#/features/marketing/brazeApi';
import type { BrazeClassicContentCard } from '#/features/marketing/brazeContentCard';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { useBrazeContentCards } from '#/features/marketing/useBrazeContentCards';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { useRetries } from '#/navigation/useRetries';
import { useScreenExit } from '#/navigation/useScreenExit';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useStatusBar } from '#/navigation/useStatusBar';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { DoubleTapCatcher } from '#/ui/DoubleTapCatcher';
import { ListEmptyPizzaBox } from '#/ui/ListEmptyPizzaBox';
import { ReloadLink } from '#/ui/ReloadLink';
import { InboxSkeletonLoader } from '#/ui/skeletons/InboxSkeletonLoader';
import { Typography } from '#/ui/Typography';
import { InboxHeader } from './InboxHeader';
import { VellRewardsInboxCard } from './VellRewardsInboxCard';

const ids = testIds.vellRewardsScreen.inbox;

/** The screen with the customer's messages. */
export function Inbox() {
  useStatusBar({ mode: osType.isAndroid() ? 'dark' : 'light' });
  const cards = useAppSelector(brazeContentCardsSelectors.inboxCardsSelector);
  const isUpdating = useAppSelector(brazeContentCardsSelectors.updatingCardsSelector);
  const { isLoading, reload } = useMessages(!cards);
  const { logContentCardImpression } = useBrazeContentCards();
  // Kept in state, because the list doesn't allow this function to change.
  const [reportSeen] = useState(() => ({ viewableItems }: SeenCards) => {
    for (const { item } of viewableItems) logContentCardImpression(item.id);
  });

  return (
    <SafeAreaView edges={['bottom']} style={[styles.screen, osType.isAndroid() && styles.android]}>
      <InboxHeader />
      {isLoading ? (
        <ScrollView testID={ids.loadingScrollView}>
          <InboxSkeletonLoader />
          <InboxSkeletonLoader />
          <InboxSkeletonLoader />
        </ScrollView>
      ) : (
        <FlatList
          testID={ids.cardList}
          data={cards}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <VellRewardsInboxCard card={item} disabled={isUpdating} />}
          ListEmptyComponent={
            <>
              <ListEmptyPizzaBox message={appCopy.vellRewards.inbox.noMsgs} testID={ids.noMsgs} />
              {!cards && (
                <>
                  <Typography.SmallParagraph style={styles.missing}>
                    The latest ones didn’t load.
                  </Typography.SmallParagraph>
                  <ReloadLink onPress={reload} />
                </>
              )}
            </>
          }
          viewabilityConfig={wholeCard}
          onViewableItemsChanged={reportSeen}
          contentContainerStyle={styles.list}
        />
      )}
      {/* Below a message that was dismissed, the others move up. */}
      <DoubleTapCatcher key={cards?.length} />
    </SafeAreaView>
  );
}

type SeenCards = { viewableItems: ViewToken<BrazeClassicContentCard>[] };

/** A message counts as seen once all of it was visible for a moment. */
const wholeCard = { itemVisiblePercentThreshold: 100, minimumViewTime: 300, waitForInteraction: false };

/** Loads the messages whenever the screen gets the focus, and again while they are missing. */
function useMessages(areMissing: boolean) {
  const dispatch = useCustomDispatch();
  const hasComeIn = useScreenIsFocused();
  const isLoading = useAppSelector(brazeContentCardsSelectors.loadingCardsSelector);
  const [hasAsked, setHasAsked] = useState(false);

  const read = useCallback(
    (supressLoading: boolean) => void dispatch(loadContentCards({ supressLoading })),
    [dispatch],
  );
  useFocusEffect(
    useCallback(() => {
      if (!hasComeIn) return;
      read(false);
      setHasAsked(true);
    }, [hasComeIn, read]),
  );
  useRetries(areMissing, () => {
    if (!isLoading) read(true);
  });
  // Updates the unread mark on the previous screens.
  useScreenExit({ onExit: () => read(true) });

  return { isLoading: isLoading || !hasAsked, reload: () => read(false) };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  android: { paddingTop: spacing.spaceThree },
  missing: { textAlign: 'center' },
  list: { rowGap: spacing.spaceFive, paddingVertical: spacing.spaceFive },
});
