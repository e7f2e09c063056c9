import { type CartItem, ItemTypes } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { Typography } from '#/ui/Typography';

/** Lists the options of a line. For a deal, lists those of each of its items. */
export function LineDescription({ item }: { item: CartItem }) {
  const parts = item.type === ItemTypes.DISCOUNT ? dealParts(item) : [item];
  return parts.map(({ description, specialInstructions }, index) => (
    <View key={index} style={styles.part}>
      {description && (
        <Typography.SmallParagraph style={styles.text}>{description}</Typography.SmallParagraph>
      )}
      {specialInstructions && (
        <Typography.SmallParagraph style={styles.text}>
          {`${appCopy.cart.specialInstructions} ${specialInstructions}`}
        </Typography.SmallParagraph>
      )}
    </View>
  ));
}

type Part = Pick<CartItem, 'description' | 'specialInstructions'>;

const dealParts = ({ modifiers = [] }: CartItem): Part[] =>
  modifiers.flatMap(({ type, modifiers: [product], specialInstructions }) =>
    type === ItemTypes.STEP && product
      ? {
          description: [product.name, product.description?.replace('\n', ' ')].filter(Boolean).join('\n'),
          specialInstructions,
        }
      : [],
  );

const styles = StyleSheet.create({
  part: { rowGap: spacing.spaceTwo },
  text: { color: colors.neutral.black700 },
});
