/*
 * Draws a row of pills for each option group and reports a new list of choices on a press. It
 * keeps no state: the parent passes selected in, and choose from optionChoices works out the next
 * list for setSelected. Rows follow the order of the map, while the group list supplies each row's
 * type, name and slot. Groups marked as not required also get a pill that clears their slot.
 */
import type { MenuModifier, MenuProduct } from 'client-core';
import { ScrollView, StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { CategoryButton } from '#/ui/CategoryButton';
import { Typography } from '#/ui/Typography';
import { choose, currentChoice, isChosen, type OptionGroup } from './optionChoices';

type ProductOptionsProps = {
  product: MenuProduct;
  /** The option groups to show. */
  modifiers: OptionGroup[];
  /** The choices by the id of their group. */
  modifiersByParentModId: ReadonlyMap<string, MenuModifier[]>;
  /**
   * The choices of all groups in one flat list. The latest choice is at the end, because choose
   * appends it.
   */
  selected: MenuModifier[];
  setSelected: (selected: MenuModifier[]) => void;
  /** Also counts a press on the current choice as the latest choice. */
  movesCurrentToEnd?: boolean;
};

/** A product's options, with a row of pills for each group. */
export function ProductOptions({
  product,
  modifiers,
  modifiersByParentModId,
  selected,
  setSelected,
  movesCurrentToEnd = false,
}: ProductOptionsProps) {
  // An id without a matching group yields an empty array, which flatMap drops, so no row appears
  // for it.
  const rows = [...modifiersByParentModId].flatMap(([id, choices]) => {
    const group = modifiers.find((candidate) => candidate.id === id);
    return group ? { group, choices } : [];
  });
  // Looks in the product's own groups, since a fries row is a size and carries no such flag in its
  // place. Only an explicit false makes a group optional; a missing value counts as required.
  const isOptional = ({ id }: OptionGroup) =>
    product.options.find((group) => group.id === id)?.optionRequired === false;

  return (
    <View style={styles.rows} testID={testIds.menu.interstitialWithOptions.interstitialOptions}>
      {rows.map(({ group, choices }) => {
        // Taken from the group's modifiers rather than from selected, so that the pills can be
        // compared with it by identity.
        const current = currentChoice(selected, group);
        const inSlot = (choice: MenuModifier) => choice.slotCode === group.slotCode;
        return (
          <View key={group.id} style={styles.row}>
            {group.type === 'SIZE' && (
              <Typography.SmallParagraphBold>{group.name}</Typography.SmallParagraphBold>
            )}
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.pills}
              style={styles.scroll}
            >
              {isOptional(group) && (
                <OptionPill
                  choice={{ id: 'none', name: 'None' }}
                  isSelected={!selected.some(inSlot)}
                  onPress={() => setSelected(selected.filter((choice) => !inSlot(choice)))}
                />
              )}
              {choices.map((choice) => (
                <OptionPill
                  key={choice.id}
                  choice={choice}
                  isSelected={choice === current}
                  onPress={() => {
                    // Pressing the current pill normally changes nothing. With movesCurrentToEnd,
                    // pressing ranch in [ranch, bacon] goes on to choose, which removes it and
                    // appends it again: [bacon, ranch].
                    if (isChosen(selected, choice) && !movesCurrentToEnd) return;
                    // All groups are passed because a choice in a size row must also clear the
                    // other sizes and their seasonings.
                    setSelected(choose(selected, choice, group, modifiers));
                  }}
                />
              ))}
            </ScrollView>
          </View>
        );
      })}
    </View>
  );
}

/**
 * Narrowed to three fields so that the None pill can be built without a whole menu option.
 */
type OptionPillProps = {
  choice: Pick<MenuModifier, 'id' | 'name' | 'outOfStock'>;
  isSelected: boolean;
  onPress: () => void;
};

/**
 * A sold-out option stays visible but is dimmed, labelled and disabled, so it can't reach
 * setSelected. The id ends up in the test id, which gives the clearing pill the id none.
 */
const OptionPill = ({ choice: { id, name, outOfStock }, isSelected, onPress }: OptionPillProps) => (
  <CategoryButton
    title={outOfStock ? `${name} (${appCopy.wingBuilder.soldOut})` : name}
    isSelected={isSelected}
    onPress={onPress}
    disabled={outOfStock}
    style={outOfStock && styles.soldOut}
    testId={testIds.menu.interstitialWithOptions.modifierPill(id)}
  />
);

const styles = StyleSheet.create({
  rows: { width: '100%', alignItems: 'center', paddingBottom: spacing.spaceThree },
  row: { maxWidth: '100%', alignItems: 'center' },
  scroll: { flexGrow: 0, maxWidth: '100%' },
  pills: { paddingRight: spacing.spaceThree },
  soldOut: { opacity: 0.5 },
});
