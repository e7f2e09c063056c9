import { View, type ViewProps } from 'react-native';

export type AdjustableViewProps = ViewProps & {
  value: number;
  max: number;
  onIncrement?: () => void;
  onDecrement?: () => void;
};

/** Stands for a whole quantity picker to screen readers, which change the value by its two actions. */
export function AdjustableView({ value, max, onIncrement, onDecrement, ...props }: AdjustableViewProps) {
  return (
    <View
      {...props}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel="Quantity Picker"
      accessibilityHint="Changes the quantity"
      aria-valuemin={1}
      aria-valuemax={max}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        if (nativeEvent.actionName === 'decrement') onDecrement?.();
        else onIncrement?.();
      }}
    />
  );
}
