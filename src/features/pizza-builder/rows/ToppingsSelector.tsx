/*
 * Shows one topping as a checkbox row and, once it is on the pizza, controls for its amount and
 * side. The menu's record describes what can be added, while the matching record on the pizza
 * holds the chosen portion and placement. Pressing the row adds or removes the topping. The
 * controls change it by passing a modified copy of the pizza's record to the same add action, and
 * the new state returns through the selector. Choosing a side is left to a modal that exists just
 * while it is open.
 */
import { useRoute } from '@react-navigation/native';
import { type MenuModifier, Placement, Portion } from 'client-core';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ChoiceName } from '#/features/builder-parts/ChoiceName';
import { ChoiceRow } from '#/features/builder-parts/ChoiceRow';
import { SoldOut } from '#/features/builder-parts/SoldOut';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import { RemoteImage } from '#/platform/remoteImage';
import { CheckBoxWithTitle, CheckBoxWrapper } from '#/ui/CheckboxWithTitle';
import { Check, Plus } from '#/ui/icons/controlGlyphs';
import { CircleFull, CircleLeft, CircleRight } from '#/ui/icons/placementCircles';
import { useIsNarrow } from '#/ui/useIsNarrow';
import { ModifierSideSelectionModal } from './ModifierSideSelectionModal';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.pizzaBuilderScreen;

/** A row for one topping, with its amount and its side of the pizza. */
export function ToppingsSelector({ modifier }: { modifier: MenuModifier }) {
  const { name, outOfStock, universalMobileImageURL, imageURL } = modifier;
  // The deal's name comes from the route, and decides below whether the topping may cover half a
  // pizza.
  const { params } = useRoute<RouteOf<'PizzaBuilder'>>();
  const { addTopping, removeTopping } = usePizzaBuilderActions();
  const isMelt = useShownPizza(pizzaBuilderSelectors.isMeltSelector);
  // Matched by name, not by id. The record that is found, unlike the menu's, tells how the topping
  // is on this pizza, so the controls get this one.
  const chosen = useShownPizza((state) =>
    pizzaBuilderSelectors.selectedToppingsSelector(state).find((topping) => topping.name === name),
  );
  const isChosen = chosen !== undefined;
  const isNarrow = useIsNarrow();
  // An empty mobile address counts as none, so the other one gets its turn.
  const picture = universalMobileImageURL || imageURL;

  // The stock is checked first, so a press on a sold-out topping neither adds nor removes it.
  const toggle = () => {
    if (outOfStock) return;
    if (isChosen) removeTopping(modifier);
    else addTopping(modifier);
  };

  // The controls need the topping to be chosen and the item not to be a melt. In both other cases
  // the row gets a value that renders nothing.
  return (
    <ChoiceRow
      label={`${name} Topping`}
      hint={`Tap to ${isChosen ? 'deselect' : 'select'} ${name}`}
      isChosen={isChosen}
      onPress={toggle}
      role="checkbox"
      testID={ids.toppingSelector(name)}
      controls={
        chosen &&
        !isMelt && (
          <ChosenTopping chosen={chosen} picture={picture} canBeHalf={allowsHalves(params.dealName)} />
        )
      }
    >
      {outOfStock ? (
        <View style={styles.noBox} />
      ) : (
        <View style={[styles.box, isChosen && styles.chosenBox, !picture && styles.besideName]}>
          {isChosen ? <Check /> : <Plus size="l" />}
        </View>
      )}
      {Boolean(picture) && (
        <RemoteImage
          source={{ uri: picture }}
          contentFit="contain"
          style={[styles.picture, isNarrow && styles.smallPicture]}
        />
      )}
      <ChoiceName isChosen={isChosen} style={styles.name}>
        {name}
      </ChoiceName>
      {outOfStock && <SoldOut />}
    </ChoiceRow>
  );
}

export default ToppingsSelector;

/** The pizzas of these deals are too small for halves. */
const allowsHalves = (dealName = '') => !dealName.includes('Tablora') && !dealName.includes('BTB');

/**
 * The parent renders this for chosen toppings alone, so the record is required here and needs no
 * check.
 */
type ChosenToppingProps = { chosen: MenuModifier; picture?: string; canBeHalf: boolean };

function ChosenTopping({ chosen, picture, canBeHalf }: ChosenToppingProps) {
  const { name, placement, portion } = chosen;
  const { addTopping } = usePizzaBuilderActions();
  // Also decides whether the modal is mounted at all. A fresh mount for each opening makes the
  // modal start from the topping's current side, and unmounting it drops a change that is still
  // waiting.
  const [isChoosingSide, setIsChoosingSide] = useState(false);
  // Anything but EXTRA counts as regular, including a record without a portion, so the first press
  // on the box makes it extra.
  const isExtra = portion === Portion.EXTRA;

  // Spreading the chosen record keeps its placement when the amount changes: a topping on the left
  // half becomes an extra topping on the left half. The modal does the reverse and keeps the
  // portion. Passing the menu's record here would lose the side.
  return (
    <View style={styles.amounts}>
      <CheckBoxWrapper>
        <CheckBoxWithTitle
          title="Extra"
          checked={isExtra}
          onPress={() => addTopping({ ...chosen, portion: isExtra ? Portion.REGULAR : Portion.EXTRA })}
          testID={ids.toppingsExtraSelector(name)}
        />
      </CheckBoxWrapper>
      {canBeHalf && (
        <TouchableOpacity
          onPress={() => setIsChoosingSide(true)}
          activeOpacity={0.5}
          accessibilityRole="button"
          accessibilityLabel={`${name} side`}
          testID={ids.toppingsSideSelector(name)}
          style={styles.sides}
        >
          {sides.map(({ side, Glyph, testId }) => (
            <Glyph
              key={side}
              {...(side === placement && { color: colors.primary.red700, testID: testId(name) })}
            />
          ))}
        </TouchableOpacity>
      )}
      {isChoosingSide && picture && (
        <ModifierSideSelectionModal
          modalVisible
          name={name}
          image={{ uri: picture }}
          selectedSide={placement ?? Placement.WHOLE}
          modifier={chosen}
          onClose={() => setIsChoosingSide(false)}
        />
      )}
    </View>
  );
}

/**
 * Listed in the order in which the glyphs appear. LEFT goes with CircleRight and RIGHT with
 * CircleLeft, as in the options of the modal; change both lists together, or the row and the modal
 * will show different halves for one side.
 */
const sides = [
  { side: Placement.LEFT, Glyph: CircleRight, testId: ids.toppingLeftSelected },
  { side: Placement.WHOLE, Glyph: CircleFull, testId: ids.toppingWholeSelected },
  { side: Placement.RIGHT, Glyph: CircleLeft, testId: ids.toppingRightSelected },
];

/**
 * The empty box is as wide as the real one, so a sold-out topping stays in line with the rest. On
 * a narrow screen the picture takes 40 + 2 × 2 = 44 instead of 48 + 2 × 10 = 68, which leaves 24
 * more for the name. The negative margin cancels the padding around the sides, so the larger
 * pressable area moves nothing else.
 */
const styles = StyleSheet.create({
  noBox: { width: 36 },
  box: { width: 36, height: 36, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  chosenBox: { backgroundColor: colors.neutralUtility.white, ...shadows.blackShadow },
  besideName: { marginRight: spacing.spaceFour },
  picture: { width: 48, height: 48, marginHorizontal: 10 },
  smallPicture: { width: 40, marginHorizontal: 2 },
  name: { flex: 1, marginRight: spacing.spaceTwo },
  amounts: { flexDirection: 'row', alignItems: 'center', columnGap: 20 },
  // Room for a finger, of its own: a browser knows no other.
  sides: {
    flexDirection: 'row',
    columnGap: spacing.spaceOne,
    padding: spacing.spaceFour,
    margin: -spacing.spaceFour,
  },
});
