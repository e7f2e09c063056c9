import { Platform, View, type ViewProps } from 'react-native';

type AdjustableViewProps = ViewProps & {
  value: number;
  max: number;
  onIncrement?: () => void;
  onDecrement?: () => void;
};

/** Only a phone's screen reader knows actions; in a browser it reaches a picker's own two buttons. */
export const hasAccessibilityActions = Platform.OS !== 'web';

/** Stands for a whole quantity picker to screen readers, which change the value by its two actions. */
export function AdjustableView({ value, max, onIncrement, onDecrement, ...props }: AdjustableViewProps) {
  if (!hasAccessibilityActions) return <View {...props} role="group" aria-label="Quantity Picker" />;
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
