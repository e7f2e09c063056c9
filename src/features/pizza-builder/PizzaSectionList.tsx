import type { DealStep, MenuModifier } from 'client-core';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import type { BuilderSection } from '#/features/builder-parts/builderSection';
import { LockedModifiersSection } from '#/features/builder-parts/LockedModifiersSection';
import { colors } from '#/foundation/colors';
import { spacing } from '#/foundation/spacing';
import { testIds } from '#/foundation/testIds';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { Typography } from '#/ui/Typography';
import { DefaultOOSWarning } from './DefaultOOSWarning';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { CheeseSelector } from './rows/CheeseSelector';
import { CrustSelector } from './rows/CrustSelector';
import { PizzaSizeSelector } from './rows/PizzaSizeSelector';
import { SauceSelector } from './rows/SauceSelector';
import { ToppingsSelector } from './rows/ToppingsSelector';
import { oosWarningsSelector } from './stock';
import { ToppingHint } from './ToppingHint';
import { useShownPizza } from './useShownPizza';

const ids = testIds.pizzaBuilderScreen;

export type PizzaSectionListHandle = {
  /** Locked sections have no place in the list. */
  scrollTo: (componentId: string) => void;
};

type PizzaSectionListProps = {
  ref?: Ref<PizzaSectionListHandle>;
  dealStep?: DealStep;
  /** Rows that are drawn at first. */
  initialRows: number;
  onScrolling: (isScrolling: boolean) => void;
  /** The customer's words for the kitchen. */
  instructions: ReactElement;
};

/** All that the customer chooses for the pizza, section by section. */
export function PizzaSectionList({
  ref,
  dealStep,
  initialRows,
  onScrolling,
  instructions,
}: PizzaSectionListProps) {
  const list = useRef<SectionList<MenuModifier, BuilderSection>>(null);
  const { multiItemSections, singleItemSections } = useShownPizza(
    pizzaBuilderSelectors.filteredSectionsSelector,
  );
  const isMelt = useShownPizza(pizzaBuilderSelectors.isMeltSelector);
  // Without a size there are no crusts to show.
  const sections = multiItemSections.filter(({ data }) => data.length > 0);

  useImperativeHandle(ref, () => ({
    scrollTo: (componentId) => {
      const sectionIndex = sections.findIndex((section) => section.componentId === componentId);
      // The heading says what to choose.
      if (sectionIndex >= 0) list.current?.scrollToLocation({ sectionIndex, itemIndex: 0 });
    },
  }));

  return (
    <SectionList
      ref={list}
      sections={sections}
      renderSectionHeader={({ section }) => <SectionHeader section={section} isInDeal={Boolean(dealStep)} />}
      renderItem={({ item, section }) => {
        const Row = rows[section.componentId];
        return Row ? <Row modifier={item} dealStep={dealStep} /> : null;
      }}
      keyExtractor={({ id, name }) => `${id} ${name}`}
      ItemSeparatorComponent={Separator}
      stickySectionHeadersEnabled={false}
      initialNumToRender={initialRows}
      onScrollToIndexFailed={() => {}}
      onScroll={({ nativeEvent }) => onScrolling(nativeEvent.contentOffset.y > 10)}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={
        singleItemSections.length > 0 && !isMelt ? (
          <LockedModifiersSection
            singleItemSections={singleItemSections}
            testID={ids.lockedModifiersWrapper}
          />
        ) : null
      }
      ListFooterComponent={
        <>
          {!isMelt && instructions}
          <CalorieDisclaimer />
        </>
      }
      testID={ids.sectionList}
    />
  );
}

type Row = (props: { modifier: MenuModifier; dealStep?: DealStep }) => ReactElement;

/** By the `componentId` of the section. */
const rows: Readonly<Record<string, Row | undefined>> = {
  size: PizzaSizeSelector,
  crust: CrustSelector,
  sauce: SauceSelector,
  cheese: CheeseSelector,
  topping: ToppingsSelector,
};

const Separator = () => <View style={styles.separator} />;

function SectionHeader({ section, isInDeal }: { section: BuilderSection; isInDeal: boolean }) {
  const { componentId, title } = section;
  const isWarned = useShownPizza((state) =>
    Object.entries(oosWarningsSelector(state)).some(([kind, isSet]) => isSet && kind === `${componentId}s`),
  );
  return (
    <View style={styles.header} testID={`${ids.sectionListItem}-${componentId}`}>
      <Typography.HeaderTwo>{title}</Typography.HeaderTwo>
      {componentId === 'topping' && <ToppingHint isInDeal={isInDeal} />}
      {isWarned && <DefaultOOSWarning componentId={componentId} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    paddingTop: spacing.spaceSix,
    paddingHorizontal: spacing.spaceFive,
    paddingBottom: spacing.spaceTwo,
  },
  separator: { height: 1, backgroundColor: colors.neutral.black200 },
});
