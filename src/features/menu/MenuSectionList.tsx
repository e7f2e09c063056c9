import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { VersionString } from '#/features/account/VersionString';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { useBrazeContentCards } from '#/features/marketing/useBrazeContentCards';
import {
  isMenuHubSubSection,
  type MenuHubProduct,
  type MenuHubSubSection,
} from '#/features/product-cards/menuHubRecords';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { FooterSeeAll } from './FooterSeeAll';
import { handleNavToScreen } from './handleNavToScreen';
import { DrinksMenuHubList } from './hub/DrinksMenuHubList';
import { MenuHubListItem } from './hub/MenuHubListItem';
import { MenuHubTitleBar } from './hub/MenuHubTitleBar';
import { menuSelectors } from './hub/menuSelectors';
import { PizzaMenuHubList } from './hub/PizzaMenuHubList';
import { FeaturedMarqueeCard } from './marquee/FeaturedMarqueeCard';
import { type MenuListEntry, menuListEntries, viewedSection } from './menuListEntries';

/** The sections of the store's menu. */
export function MenuSectionList({ onLayout }: { onLayout: () => void }) {
  const sections = useAppSelector(menuSelectors.menuHubSections);
  const list = useRef<FlatList<MenuListEntry>>(null);
  const reportViewedSection = useViewedSectionReport();

  const isOrderShownInFull = useAppSelector(appStateSelectors.showFullOrderConfirmationActionSheetSelector);
  useEffect(() => {
    if (isOrderShownInFull) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [isOrderShownInFull]);

  return (
    <FlatList
      ref={list}
      data={menuListEntries(sections)}
      renderItem={renderEntry}
      keyExtractor={keyOf}
      ListHeaderComponent={FeaturedCard}
      ListFooterComponent={VersionString}
      onLayout={onLayout}
      onViewableItemsChanged={reportViewedSection}
      viewabilityConfig={viewability}
      scrollEventThrottle={16}
      // One title and two cards fill the screen.
      initialNumToRender={3}
      maxToRenderPerBatch={1}
      updateCellsBatchingPeriod={30}
      contentContainerStyle={styles.content}
      testID={testIds.menu.menuCategoryList}
    />
  );
}

const viewability = { viewAreaCoveragePercentThreshold: 60, minimumViewTime: 300, waitForInteraction: false };

const keyOf = ({ key }: MenuListEntry) => key;
const renderEntry = ({ item }: { item: MenuListEntry }) => <MenuEntry entry={item} />;

function MenuEntry({ entry }: { entry: MenuListEntry }) {
  const { section } = entry;
  const { logScreenView } = useAnalytics();
  const openCategory = () => {
    handleNavToScreen({ category: section.category.name });
    logScreenView({ screen_name: section.category.name });
  };
  const link = {
    title: section.title,
    onPress: openCategory,
    label: labels.menuScreen.sectionHeader(section.title),
    hint: hints.menu.sectionSeeAll,
  };

  switch (entry.kind) {
    case 'title':
      return (
        <MenuHubTitleBar
          {...link}
          seeAllLink={section.showSeeAll}
          testId={testIds.menu.menuSectionHeader(section.category.id)}
        />
      );
    case 'seeAll':
      return <FooterSeeAll {...link} />;
    case 'row':
      return (
        <View style={entry.index > 0 && styles.furtherRow}>
          <MenuRow row={entry.row} index={entry.index} />
        </View>
      );
  }
}

function MenuRow({ row, index }: { row: MenuHubProduct | MenuHubSubSection; index: number }) {
  const { parentCategoryID } = row;
  if (!isMenuHubSubSection(row)) {
    return (
      <MenuHubListItem product={row} index={index} testID={testIds.menu.menuSectionItem(parentCategoryID)} />
    );
  }
  const Grid = parentCategoryID === 'pizza' ? PizzaMenuHubList : DrinksMenuHubList;
  return <Grid products={row.products} testID={testIds.menu.menuSections(parentCategoryID)} />;
}

/** The marketing service's featured card, if there is one. */
function FeaturedCard() {
  const featureCard = useAppSelector(brazeContentCardsSelectors.featuredCardSelector);
  const loggers = useBrazeContentCards();
  return featureCard ? <FeaturedMarqueeCard {...loggers} featureCard={featureCard} /> : null;
}

/** Kept in state, because the list doesn't allow this function to change. */
function useViewedSectionReport() {
  const { logViewItemList } = useAnalytics();
  const [report] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<MenuListEntry>[] }) => {
    const viewed = viewedSection(viewableItems[0]?.item);
    if (viewed) void logViewItemList(viewed);
  });
  return report;
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.spaceFive },
  furtherRow: { paddingTop: spacing.spaceThree },
});
