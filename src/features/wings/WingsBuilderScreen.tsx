/*
 * Shows the wings builder as one of three pages: a skeleton while the wings load, a problem page
 * if they are sold out or didn't load, or the choices above a submit button. The outer component
 * derives a key from the route, so other wings get a fresh form with fresh hooks. The form takes
 * the load outcome, price and submit action from `useWingsBuilder`, while the list reads the
 * builder from the store itself. A press on a row changes the store, and the change comes back as
 * new sections, selections and price.
 */
import { useRoute } from '@react-navigation/native';
import type { MenuModifier } from 'client-core';
import { useDeferredValue } from 'react';
import { ScrollView, SectionList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BuilderProblem } from '#/features/builder-parts/BuilderProblem';
import { LockedModifiersSection } from '#/features/builder-parts/LockedModifiersSection';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CalorieDisclaimer } from '#/ui/CalorieDisclaimer';
import { CyoPizzaBuilderSkeletonLoaders } from '#/ui/skeletons/CyoPizzaBuilderSkeletonLoaders';
import { Typography } from '#/ui/Typography';
import { WingSauceSelector } from './rows/WingSauceSelector';
import { WingsDipsSelector } from './rows/WingsDipsSelector';
import { WingSizeSelector } from './rows/WingSizeSelector';
import { WingStyleSelector } from './rows/WingStyleSelector';
import { useShownWings } from './useShownWings';
import { useWingsBuilder } from './useWingsBuilder';
import { useWingsViewReports } from './useWingsViewReports';
import wingBuilderSelectors from './wingBuilderSelectors';
import { WingsBuilderHeader } from './WingsBuilderHeader';
import type { WingSection } from './wingSections';

type WingBuilderScreenProps = {
  /** The number of rows to render initially. */
  sectionListItemRender?: number;
};

const ids = testIds.menu.wingBuilder;
/**
 * Shared by the skeleton and the loaded screen, so the insets stay the same when one takes the
 * place of the other.
 */
const edges = ['bottom', 'left', 'right'] as const;

/** Builds wings, for the cart or for a step of a deal. */
export function WingBuilderScreen(props: WingBuilderScreenProps) {
  // Without parameters, the four parts of the key are undefined and join to `,,,`. Deal `d1` at
  // step 0, with no cart line or lineup item, gives `,d1,0,`, and moving to step 1 changes the key
  // and so remounts the form.
  const { cartItem, dealId, dealStepIndex, lineupItem } = useRoute<RouteOf<'WingsScreen'>>().params ?? {};
  // Starts over when a link changes the open screen's parameters to other wings.
  return (
    <WingBuilderForm key={[cartItem?.cartItemId, dealId, dealStepIndex, lineupItem?.id].join()} {...props} />
  );
}

function WingBuilderForm({ sectionListItemRender = 10 }: WingBuilderScreenProps) {
  const builder = useWingsBuilder();
  const { actions, outcome, price, isSubmitting } = builder;
  // Deferred, because most prices arrive before a spinner would be noticed.
  const isPriceLoading = useDeferredValue(builder.isPriceLoading);
  // This and the next hook stay above the early returns, because React needs the same hooks in the
  // same order on each render, whatever the outcome is.
  const selectedWings = useShownWings(wingBuilderSelectors.selectedWingsSelector);
  const { goBack } = useGoBack();

  if (outcome === 'loading') return <CyoPizzaBuilderSkeletonLoaders edges={edges} />;
  if (outcome !== 'ready') {
    // Only a failed load offers a retry. Sold-out wings did load, so that page gets no `onRetry`.
    const problem =
      outcome === 'soldOut'
        ? { title: 'Our wings are sold out', text: 'Please choose something else, or try another store' }
        : {
            title: 'The wings didn’t load',
            text: 'Please check your connection and try again',
            onRetry: builder.retry,
          };
    // `isRetrying` matters when the query worked but editing the cart line failed, because the
    // stored outcome then stays `failed` during the refetch. If the very first query failed, the
    // stored outcome is still `loading`, so a retry shows the skeleton instead of this page.
    return <BuilderProblem {...problem} isRetrying={builder.isFetching} onLeave={goBack} />;
  }

  // Cancelling sends nothing to the cart. It asks the screen to close and then empties the builder
  // in the store, which drops the choices made here.
  const cancel = () => {
    goBack();
    actions.handleClearWingsBuilder();
  };

  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      <WingsBuilderHeader onCancel={cancel} selectedWings={selectedWings?.id} />
      {/* The choices can't change while the wings are being sent. */}
      <View style={[styles.choices, { pointerEvents: isSubmitting ? 'none' : 'auto' }]}>
        <WingChoices initialRows={sectionListItemRender} />
      </View>
      <View style={styles.footer}>
        <Button
          title={builder.buttonText}
          buttonType={ButtonType.Primary}
          onPress={() => void builder.handleWingsBuilderSubmit()}
          disabled={isSubmitting}
          loading={isSubmitting || isPriceLoading}
          accessibilityLabel={labels.wingBuilderScreen.addToCart}
          accessibilityHint={hints.wingBuilderScreen.addToCart(formatPrice(price))}
          testID={ids.addToCartButton}
        />
      </View>
    </SafeAreaView>
  );
}

/**
 * Puts the locked modifiers and the styles in the list header and the other choices in sections.
 * Styles need at least two wings to choose from, and sections without data are filtered out along
 * with their titles. With one style, three sizes and no dips, for example, there is no style
 * heading, one row of three pills and no dips heading.
 */
function WingChoices({ initialRows }: { initialRows: number }) {
  const wings = useShownWings(wingBuilderSelectors.wingsBuilderBuilderWings);
  const selectedWings = useShownWings(wingBuilderSelectors.selectedWingsSelector);
  const sections = useShownWings(wingBuilderSelectors.filteredSectionsSelector);
  useWingsViewReports(wings);

  return (
    <SectionList<MenuModifier, WingSection>
      sections={sections.multiItemSections.filter(({ data }) => data.length > 0)}
      stickySectionHeadersEnabled={false}
      initialNumToRender={initialRows}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={
        <>
          {sections.singleItemSections.length > 0 && (
            <LockedModifiersSection
              singleItemSections={sections.singleItemSections}
              wingsStyle={wings}
              testID={ids.lockedModifiersWrapper}
            />
          )}
          {wings.length > 1 && (
            <>
              <SectionTitle title={appCopy.wingBuilder.styleSectionHeader} />
              {wings.map((product) => (
                <WingStyleSelector key={product.id} product={product} selected={selectedWings} />
              ))}
            </>
          )}
        </>
      }
      renderSectionHeader={({ section }) => (
        <>
          <SectionTitle title={section.title} />
          {section.componentId === 'count' && (
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.pills}
            >
              {section.data.map((size) => (
                <WingSizeSelector key={size.id} product={size} selected={section.selected} />
              ))}
            </ScrollView>
          )}
        </>
      )}
      renderItem={({ item, section }) => {
        // The section header has already drawn the sizes as pills. Three sizes therefore give
        // three pills there and three empty rows here.
        if (section.componentId === 'count') return null;
        // Checking `componentId` also narrows the type of `section.selected`: a list for dips,
        // since several can be chosen, but a single modifier or null for a sauce.
        if (section.componentId === 'dip') {
          return <WingsDipsSelector product={item} selected={section.selected} />;
        }
        return <WingSauceSelector product={item} selected={section.selected} />;
      }}
      ItemSeparatorComponent={Separator}
      ListFooterComponent={<CalorieDisclaimer />}
    />
  );
}

/**
 * The title also feeds the test id, so rewording a heading changes what tests have to look for.
 */
const SectionTitle = ({ title }: { title: string }) => (
  <Typography.HeaderTwo accessibilityRole="header" style={styles.title} testID={ids.sectionHeader(title)}>
    {title}
  </Typography.HeaderTwo>
);

/**
 * Size rows render nothing, so separators between them would leave bare lines below the pills.
 */
const Separator = ({ section }: { section: WingSection }) =>
  section.componentId !== 'count' && <View style={styles.separator} />;

/**
 * `choices` has flex 1, so the list takes the height left by the header and footer, and the button
 * stays in view below it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  choices: { flex: 1 },
  title: {
    paddingTop: spacing.spaceFive,
    paddingHorizontal: spacing.spaceFive,
    paddingBottom: spacing.spaceTwo,
  },
  pills: { paddingHorizontal: spacing.spaceThree },
  separator: { height: 1, backgroundColor: colors.neutral.black200 },
  footer: {
    padding: spacing.spaceFour,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.quantityPickerFooterShadow,
  },
});
