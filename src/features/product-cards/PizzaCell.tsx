/*
 * Draws a pizza as a picture above its name, in either of two forms. "Create Your Own" takes a
 * whole row with a bundled picture and fixed copy, while a recipe takes half a row and loads its
 * picture by id, with a placeholder until it arrives. Both share the press handling, the badge and
 * the upcharge.
 */
import { Pressable, type PressableStateCallbackType, StyleSheet, View } from 'react-native';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { plainLine } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { copyProductId } from '#/ui/copyProductId';
import { Typography } from '#/ui/Typography';
import { UpchargeView } from '#/ui/UpchargeView';
import { NewBadgeIndicator } from './parts/NewBadgeIndicator';

const ids = testIds.menu.pizzaSection;

type PizzaCellProps = {
  /**
   * Only these fields are read, so products of different types fit. For "Create Your Own" the name
   * is not shown or spoken.
   */
  pizza: { id: string; name: string; outOfStock?: boolean };
  /** This is "Create Your Own". */
  isCYO?: boolean;
  /**
   * Reduces the space below the cell.
   */
  isLastRow?: boolean;
  /**
   * Adds the badge, and gives the label the test id that goes with it.
   */
  isNew?: boolean;
  /** What the recipe adds to the price of a deal, in cents. */
  upcharge?: number;
  onPress: () => void;
  testID: string;
  /**
   * Without one, the default depends on `isCYO`, which therefore has to be destructured before it.
   */
  hint?: string;
};

/** A pizza in a grid. */
export function PizzaCell({
  pizza: { id, name, outOfStock },
  isCYO,
  isLastRow,
  isNew,
  upcharge = 0,
  onPress,
  testID,
  hint = hints.menu.pizzaSection[isCYO ? 'cyoPizza' : 'recipePizza'],
}: PizzaCellProps) {
  // An upcharge of 0 shows nothing. 200 cents leave no remainder when divided by 100, so the
  // decimals are dropped, while 250 leave 50 and keep them. An out of stock pizza takes neither a
  // press nor a long press, and a recipe's picture fades as well.
  return (
    <Pressable
      onPress={onPress}
      onLongPress={() => copyProductId(id)}
      disabled={outOfStock}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={isCYO ? labels.menuScreen.pizzaSection.cyoPizza : `${name} pizza`}
      accessibilityHint={hint}
      style={({ pressed }: PressableStateCallbackType) => [
        styles.cell,
        isCYO ? styles.wholeRow : styles.halfRow,
        isLastRow && styles.lastRow,
        pressed && styles.faded,
      ]}
    >
      {isCYO ? (
        <RemoteImage source={images.CYOPizza} contentFit="contain" style={styles.ownPizza} />
      ) : (
        <RemoteImage
          source={{ uri: productPicture(id, '.png') }}
          placeholder={images.CircularPlaceholder}
          placeholderContentFit="contain"
          contentFit="contain"
          transition={300}
          testID={ids.pizzaCellImage}
          style={[styles.pizza, outOfStock && styles.soldOut]}
        />
      )}
      <View style={styles.label} testID={isNew ? ids.newBadge : undefined}>
        {isNew && <NewBadgeIndicator />}
        <Typography.HeadlineOneLight style={styles.name}>
          {plainLine(isCYO ? appCopy.menu.pizza.createYourOwn : name)}
        </Typography.HeadlineOneLight>
        {upcharge > 0 && (
          <UpchargeView
            upchargePrice={upcharge}
            removeDecimal={upcharge % 100 === 0}
            styles={{ container: styles.upcharge }}
          />
        )}
      </View>
    </Pressable>
  );
}

/**
 * Two cells of `halfRow` fill one row if the parent wraps. `lastRow` has to follow `cell` in the
 * style array to replace its bottom padding. The label is at most 160 wide, so longer names wrap
 * under the picture.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingBottom: spacing.spaceFive },
  wholeRow: { width: '100%' },
  halfRow: { width: '50%' },
  lastRow: { paddingBottom: spacing.spaceTwo },
  faded: { opacity: 0.5 },
  ownPizza: { width: 210, height: 130 },
  pizza: { width: 116, height: 116 },
  soldOut: { opacity: 0.5, marginBottom: 8 },
  label: { width: '100%', maxWidth: 160, paddingHorizontal: spacing.spaceOne, marginTop: spacing.spaceTwo },
  name: { textAlign: 'center' },
  upcharge: { alignSelf: 'center', marginTop: spacing.spaceOne },
});
