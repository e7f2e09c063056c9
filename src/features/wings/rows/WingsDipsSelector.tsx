/*
 * Draws a dip with a button that adds or removes it, its picture, its price and, once chosen, a
 * quantity picker. The row keeps only the pressed colour itself. Whether the dip is chosen, and
 * how many cups, comes from the selected dips passed in, which change after the actions have
 * updated the builder.
 */
import type { MenuModifier, MenuProduct, SelectedDip } from 'client-core';
import { Pressable, StyleSheet, View } from 'react-native';
import { ChoiceName } from '#/features/builder-parts/ChoiceName';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { Check, Plus } from '#/ui/icons/controlGlyphs';
import { QuantityPicker } from '#/ui/QuantityPicker';
import { Typography } from '#/ui/Typography';
import { usePressableDownState } from '#/ui/usePressableDownState';
import { getWingsDipsPrice } from '../getWingsDipsPrice';
import { useWingsBuilderActions } from '../useWingsBuilderActions';

type WingsDipsSelectorProps = { product: MenuModifier | MenuProduct; selected: SelectedDip[] };

/** A row for one dip, with the number of cups. */
export function WingsDipsSelector({ product, selected }: WingsDipsSelectorProps) {
  const { handleAddDip, handleRemoveDip, handleIncrementDipQuantity, handleDecrementDipQuantity } =
    useWingsBuilderActions();
  const { black100 } = colors.neutral;
  // The colour goes to the whole row, although only the button at its start reacts to the press.
  const { onPressIn, onPressOut, currentColor } = usePressableDownState(
    black100,
    colors.neutralUtility.white,
  );
  // The picture falls back to `imageURL` when the first address is missing or empty.
  const { name, universalMobileImageURL, imageURL } = product;
  // Matched by id. The entry found here carries the quantity, which `product` doesn't supply, so
  // the picker's actions get `chosen` while adding and removing use `product`.
  const chosen = selected.find(({ id }) => id === product.id);
  // Plain modifiers have no `options`, count as 0 and show no price. For a product without a price
  // of its own, whose first option costs 0 and holds a modifier of 75, the first price that isn't
  // zero is 75 cents. The chosen entry isn't used, so the label stays the same as its quantity
  // grows.
  const price = 'options' in product ? getWingsDipsPrice(product) : 0;
  const ids = testIds.menu.wingBuilder;

  return (
    <View style={[styles.row, { backgroundColor: currentColor }]}>
      <Pressable
        onPress={() => (chosen ? handleRemoveDip(product) : handleAddDip(product))}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
        accessibilityRole="radio"
        accessibilityLabel={name}
        accessibilityHint={`${name}, press to add to wings`}
        aria-checked={Boolean(chosen)}
        testID={ids.dipsSelector}
        style={[styles.button, chosen && styles.chosen]}
      >
        {chosen ? <Check /> : <Plus size="l" />}
      </Pressable>
      <View>
        <RemoteImage source={{ uri: universalMobileImageURL || imageURL }} style={styles.picture} />
        {price > 0 && (
          <Typography.HintTextBold style={styles.price} testID={ids.dipsPrice}>
            {`+${formatPrice(price)}`}
          </Typography.HintTextBold>
        )}
      </View>
      <ChoiceName isChosen={Boolean(chosen)} style={styles.name}>
        {name}
      </ChoiceName>
      {chosen && (
        <QuantityPicker
          value={chosen.quantity}
          width={90}
          incrementQuantity={() => handleIncrementDipQuantity(chosen)}
          decrementQuantity={() => handleDecrementDipQuantity(chosen)}
        />
      )}
    </View>
  );
}

/**
 * The picture's radius of 24 is half its side of 48, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.spaceThree,
    minHeight: 80,
    paddingHorizontal: spacing.spaceFive,
  },
  button: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  chosen: { borderRadius: 4, backgroundColor: colors.neutralUtility.white, ...shadows.blackShadowSmallLight },
  picture: { width: 48, height: 48, borderRadius: 24 },
  price: { textAlign: 'center' },
  name: { flex: 1 },
});
