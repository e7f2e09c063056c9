import { StyleSheet, View } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import { AdjustableView, hasAccessibilityActions } from './AdjustableView';
import { StepButton } from './StepButton';
import { Typography } from './Typography';

type QuantityPickerProps = {
  value?: number;
  incrementQuantity?: () => void;
  decrementQuantity?: () => void;
  width?: number;
};

/** Shows a quantity with buttons to change it. The caller sets the limits. */
export function QuantityPicker({
  value = 1,
  incrementQuantity,
  decrementQuantity,
  width = 120,
}: QuantityPickerProps) {
  const ids = testIds.quantityPicker;
  return (
    <AdjustableView
      value={value}
      max={25}
      onIncrement={incrementQuantity}
      onDecrement={decrementQuantity}
      testID={ids.pickerWrapper}
    >
      <View style={[styles.row, { width }]}>
        <StepButton step="minus" onPress={decrementQuantity} testID={ids.minusIcon} />
        <Typography.HeaderFour testID={ids.pickerValue} aria-hidden={hasAccessibilityActions}>
          {value}
        </Typography.HeaderFour>
        <StepButton step="plus" onPress={incrementQuantity} testID={ids.plusIcon} />
      </View>
    </AdjustableView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
