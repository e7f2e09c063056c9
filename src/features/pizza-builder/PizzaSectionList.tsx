import { createSelector } from '@reduxjs/toolkit';
import { type DealStep, ItemTypes, type MenuModifier } from 'client-core';
import {
  type ComponentType,
  Fragment,
  memo,
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useRef,
} from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import type { BuilderSection } from '#/features/builder-parts/builderSection';
import { LockedModifiersSection } from '#/features/builder-parts/LockedModifiersSection';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { Typography } from '#/ui/Typography';
import { DefaultOOSWarning } from './DefaultOOSWarning';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { CheeseSelector } from './rows/CheeseSelector';
import { CrustSelector } from './rows/CrustSelector';
import { PizzaSizeSelector } from './rows/PizzaSizeSelector';
import { SauceSelector } from './rows/SauceSelector';
import { ToppingsSelector } from './rows/ToppingsSelector';
import { oosWarningsSelector } from './rules/stock';
import { ToppingHint } from './ToppingHint';
import { useShownPizza } from './useShownPizza';

const ids = testIds.pizzaBuilderScreen;

export type PizzaSectionListHandle = {
  /** Does nothing for locked sections, which aren't in the list. */
  scrollTo: (componentId: string) => void;
};

type PizzaSectionListProps = {
  ref?: Ref<PizzaSectionListHandle>;
  dealStep?: DealStep;
  /** The number of rows to render initially. */
  initialRows: number;
  onScrolling: (isScrolling: boolean) => void;
  /** The field for special instructions. */
  instructions: ReactElement;
};

/** The list of all choices for the pizza, by section. */
export function PizzaSectionList({
  ref,
  dealStep,
  initialRows,
  onScrolling,
  instructions,
}: PizzaSectionListProps) {
  const list = useRef<SectionList<MenuModifier, BuilderSection>>(null);
  const sections = useShownPizza(listSectionsSelector);
  const isMelt = useShownPizza(pizzaBuilderSelectors.isMeltSelector);

  useImperativeHandle(ref, () => ({
    scrollTo: (componentId) => {
      const sectionIndex = sections.findIndex((section) => section.componentId === componentId);
      // Scrolls to the section's heading.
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
      ListHeaderComponent={LockedChoices}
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

/** One list row for all crusts. Another size has other crusts, and this way only that row renders again. */
const allCrusts: MenuModifier[] = [{ id: 'crusts', name: '', displayOrder: 0, type: ItemTypes.GROUP }];

const listSectionsSelector = createSelector(
  [pizzaBuilderSelectors.filteredSectionsSelector],
  ({ multiItemSections }) =>
    multiItemSections
      // There are no crusts until a size is chosen.
      .filter(({ data }) => data.length > 0)
      .map((section) => (section.componentId === 'crust' ? { ...section, data: allCrusts } : section)),
  { memoizeOptions: { resultEqualityCheck: haveSameRows } },
);

function haveSameRows(before: BuilderSection[], now: BuilderSection[]): boolean {
  return (
    before.length === now.length &&
    before.every(({ componentId, data }, index) => {
      const section = now[index];
      return section?.componentId === componentId && section.data === data;
    })
  );
}

type RowProps = { modifier: MenuModifier; dealStep?: DealStep };

/** The rows by the section's `componentId`. Memoised, because the list renders all rows again while it fills. */
const rows: Readonly<Record<string, ComponentType<RowProps> | undefined>> = {
  size: memo(PizzaSizeSelector),
  crust: memo(CrustRows),
  sauce: memo(SauceSelector),
  cheese: memo(CheeseSelector),
  topping: memo(ToppingsSelector),
};

function CrustRows({ dealStep }: RowProps) {
  const { multiItemSections } = useShownPizza(pizzaBuilderSelectors.filteredSectionsSelector);
  const crusts = multiItemSections.find(({ componentId }) => componentId === 'crust')?.data ?? [];
  return crusts.map((crust, index) => (
    <Fragment key={crust.id}>
      {index > 0 && <Separator />}
      <CrustSelector modifier={crust} dealStep={dealStep} />
    </Fragment>
  ));
}

function LockedChoices() {
  const { singleItemSections } = useShownPizza(pizzaBuilderSelectors.filteredSectionsSelector);
  const isMelt = useShownPizza(pizzaBuilderSelectors.isMeltSelector);
  if (singleItemSections.length === 0 || isMelt) return null;
  return (
    <LockedModifiersSection singleItemSections={singleItemSections} testID={ids.lockedModifiersWrapper} />
  );
}

const Separator = () => <View style={styles.separator} />;

function SectionHeader({ section, isInDeal }: { section: BuilderSection; isInDeal: boolean }) {
  const { componentId, title } = section;
  const isWarned = useShownPizza((state) =>
    Object.entries(oosWarningsSelector(state)).some(([kind, isSet]) => isSet && kind === `${componentId}s`),
  );
  return (
    <View style={styles.header} testID={`${ids.sectionListItem}-${componentId}`}>
      <Typography.HeaderTwo accessibilityRole="header">{title}</Typography.HeaderTwo>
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
