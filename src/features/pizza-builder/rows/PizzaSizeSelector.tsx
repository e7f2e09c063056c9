/*
 * Shows one pizza size as a row with its name, number of slices, picture and any extra cost within
 * a deal. What is loaded, selected and charged comes from selectors over the shown pizza, and a
 * press passes the whole size record to the builder's action. Until the builder has an id, a
 * spinner takes the place of the contents. A sold-out size keeps its name but shows a notice in
 * place of slices and picture.
 */
import type { DealStep, MenuModifier } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { ChoiceName } from '#/features/builder-parts/ChoiceName';
import { ChoiceRow } from '#/features/builder-parts/ChoiceRow';
import { SoldOut } from '#/features/builder-parts/SoldOut';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { InvisibleRadioButton, RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { OptionUpcharge } from './OptionUpcharge';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { getPizzaSizeNameWithOther } from '../rules/pizzaTexts';
import { isSizeInStock } from '../rules/stock';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.menu.pizzaBuilder;

type PizzaSizeSelectorProps = { modifier: MenuModifier; dealStep?: DealStep };

/** A row for one size. */
export function PizzaSizeSelector({ modifier, dealStep }: PizzaSizeSelectorProps) {
  // The number of slices is read from the size's first modifier. The empty default lets a size
  // without modifiers render with no number instead of failing.
  const { id, name, modifiers = [] } = modifier;
  const outOfStock = !isSizeInStock(modifier);
  const { setSize } = usePizzaBuilderActions();
  // The id serves as the sign that the builder has its data; an empty or absent one counts as not
  // loaded.
  const isLoaded = useShownPizza((state) => Boolean(pizzaBuilderSelectors.pizzaBuilderIdSelector(state)));
  const isChosen = useShownPizza((state) => pizzaBuilderSelectors.selectedSizeSelector(state)?.id === id);
  const isSingleStepDeal = useAppSelector(dealBuilderSelectors.isSingleStepDealSelector);
  // Calculated for every row, since hooks may not be called conditionally. The result is shown
  // just for a deal with more than one step.
  const upcharge = useShownPizza((state) =>
    pizzaBuilderSelectors.sizeUpchargeSelector(state, modifier, dealStep),
  );

  // The chosen row is disabled as well as a sold-out one, so pressing the current size does not
  // set it a second time. The invisible radio button fills the place of the real one in a sold-out
  // row, which keeps the names in line.
  return (
    <ChoiceRow
      label={name}
      hint=""
      isChosen={isChosen}
      onPress={() => setSize(modifier)}
      disabled={isChosen || outOfStock}
      testID={`${name}-${ids.sizeSelectionButton}`}
      style={styles.row}
    >
      {isLoaded ? (
        <>
          <View style={styles.name} testID={ids.sizeSelectionNameText}>
            {outOfStock ? <InvisibleRadioButton /> : <RadioButton checked={isChosen} />}
            <ChoiceName isChosen={isChosen}>{name}</ChoiceName>
            {dealStep && !isSingleStepDeal && (
              <OptionUpcharge cents={upcharge} testID={testIds.pizzaBuilderScreen.sizeUpcharge} />
            )}
          </View>
          {outOfStock ? (
            <SoldOut />
          ) : (
            <>
              <Typography.SmallParagraph style={styles.slices}>
                {modifiers[0]?.sliceCount}
              </Typography.SmallParagraph>
              <SizePicture name={name} isShown={isChosen} />
            </>
          )}
        </>
      ) : (
        <View style={styles.spinner} testID={ids.sizeSelectorSkeletonLoader}>
          <CustomSpinner color={colors.primary.red700} />
        </View>
      )}
    </ChoiceRow>
  );
}

export default PizzaSizeSelector;

/** The pictures are half hidden behind the screen's edge. */
const pictures = {
  Large: { source: images.SizeLarge, style: { height: 60, width: 64, right: -36 } },
  Medium: { source: images.SizeMedium, style: { height: 51, width: 54, right: -31.5 } },
  Personal: { source: images.SizeSmall, style: { height: 42, width: 45, right: -25.5 } },
  Other: { source: images.SizeLarge, style: { height: 60, width: 64, right: -36 } },
};

/**
 * The picture is rendered for unchosen sizes too and hidden by its opacity. Choosing a size then
 * merely changes the opacity, with no image to mount at that moment.
 */
function SizePicture({ name, isShown }: { name: string; isShown: boolean }) {
  // The helper reduces the name to a key of the picture table. A new key there needs an entry
  // here, or taking the result apart would fail. The entry "Other" shares the picture and measures
  // of "Large".
  const { source, style } = pictures[getPizzaSizeNameWithOther({ name })];
  return (
    <View style={[styles.picture, style, { opacity: isShown ? 1 : 0 }]} testID={ids.sizeSelectionImage}>
      <RemoteImage source={source} contentFit="contain" style={styles.fill} />
    </View>
  );
}

/**
 * The picture is positioned absolutely and so adds no height to the row. The minimum of 76 leaves
 * room for the tallest one, which is 60.
 */
const styles = StyleSheet.create({
  row: { minHeight: 76, justifyContent: 'space-between', paddingRight: spacing.spaceTen },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 14 },
  slices: { color: colors.neutral.black700 },
  picture: { position: 'absolute' },
  fill: { flex: 1 },
  spinner: { padding: 20 },
});
