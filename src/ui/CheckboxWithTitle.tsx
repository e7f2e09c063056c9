import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import { CheckboxMark } from './CheckboxMark';
import { Typography } from './Typography';

type CheckBoxWithTitleProps = {
  title: string;
  checked: boolean;
  onPress: () => void;
  testID?: string;
  /** In cents. Only shown while the box is ticked. */
  upchargePrice?: number;
};

/** A checkbox below its name, such as "Extra" or "Light". */
export function CheckBoxWithTitle({
  title,
  checked,
  onPress,
  testID,
  upchargePrice,
}: CheckBoxWithTitleProps) {
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="radio"
      aria-checked={checked}
      accessibilityLabel={title}
      testID={testID}
      hitSlop={6}
      style={styles.column}
    >
      {({ pressed }) => (
        <>
          <Typography.HintText style={styles.title}>{title}</Typography.HintText>
          <CheckboxMark checked={checked} pressed={pressed} />
          {checked && Boolean(upchargePrice) && (
            <Typography.HintText
              style={styles.upcharge}
              testID={testIds.pizzaBuilderScreen.cheeseUpchargeText}
            >
              {`+${formatPrice(upchargePrice)}`}
            </Typography.HintText>
          )}
        </>
      )}
    </Pressable>
  );
}

export default CheckBoxWithTitle;

export const CheckBoxWrapper = ({ children }: { children: ReactNode }) => (
  <View style={styles.boxes}>{children}</View>
);

/** The right end of a row, for checkboxes or whatever replaces them. */
export const LightExtraSelectorContainer = ({ children }: { children: ReactNode }) => (
  <View style={styles.rowEnd}>{children}</View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  title: { textAlign: 'center' },
  upcharge: {
    position: 'absolute',
    bottom: -24,
    width: 50,
    textAlign: 'center',
    color: colors.primary.red700,
  },
  // The padding is as high as the names above the boxes, so that the boxes are centred in their row.
  boxes: { flexDirection: 'row', columnGap: 17, paddingBottom: 18 },
  rowEnd: { flexDirection: 'row', alignSelf: 'center', justifyContent: 'space-evenly' },
});
