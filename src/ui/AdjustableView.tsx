import { Platform, View, type ViewProps } from 'react-native';

type AdjustableViewProps = ViewProps & {
  value: number;
  max: number;
  onIncrement?: () => void;
  onDecrement?: () => void;
};

/** Only screen readers on phones support actions. In a browser, they use the picker's two buttons. */
export const hasAccessibilityActions = Platform.OS !== 'web';

/** Presents a quantity picker to screen readers as one element with two actions that change its value. */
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
