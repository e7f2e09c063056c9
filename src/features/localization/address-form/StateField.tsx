import { type Control, useController } from 'react-hook-form';
import { Pressable, StyleSheet, View } from 'react-native';
import { deliveryAddressForm, type DeliveryAddressForm } from '#/foundation/forms/deliveryAddressForm';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { FormInlineError } from '#/ui/FormInlineError';
import { DownChevron } from '#/ui/icons/arrowsAndChevrons';
import { Typography } from '#/ui/Typography';

const { required } = deliveryAddressForm.errors.state;

/** Shows the chosen state and opens the choice of another. */
export function StateField({
  control,
  onPress,
}: {
  control: Control<DeliveryAddressForm>;
  onPress: () => void;
}) {
  const { field, fieldState } = useController({ control, name: 'state' });
  return (
    <View style={styles.field}>
      <Typography.SmallParagraphSemiBold style={styles.caption}>
        {deliveryAddressForm.labels.state}
      </Typography.SmallParagraphSemiBold>
      <Pressable
        accessibilityRole="button"
        testID={testIds.deliveryAddressFormModal.stateFormField}
        accessibilityLabel={labels.deliveryAddressFormModal.stateFormField}
        accessibilityHint={hints.deliveryAddressFormModal.stateFormField}
        accessibilityValue={{ text: field.value }}
        onPress={onPress}
        style={styles.row}
      >
        <Typography.LargeParagraph
          numberOfLines={1}
          fsClass={FsClasses.mask}
          style={[styles.text, !field.value && styles.placeholder]}
        >
          {field.value || required}
        </Typography.LargeParagraph>
        <DownChevron />
      </Pressable>
      {fieldState.error ? <FormInlineError error={required} /> : <View style={styles.room} />}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  caption: { fontSize: 16, color: colors.neutral.black700 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 41,
    gap: spacing.spaceOne,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black700,
  },
  text: { flex: 1 },
  placeholder: { color: colors.neutral.black600 },
  room: { height: 25 },
});
