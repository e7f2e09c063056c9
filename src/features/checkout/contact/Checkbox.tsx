import { Pressable, StyleSheet, View } from 'react-native';
import { CheckboxMark } from '#/ui/CheckboxMark';
import { CheckBoxWrapper } from '#/ui/CheckboxWithTitle';
import { Typography } from '#/ui/Typography';

type CheckboxProps = { title: string; checked: boolean; testID?: string; onPress: () => void };

/** A checkbox with a text beside it. */
export function Checkbox({ title, checked, testID, onPress }: CheckboxProps) {
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="radio"
      aria-checked={checked}
      accessibilityLabel={title}
      testID={testID}
    >
      {({ pressed }) => (
        <CheckBoxWrapper>
          <View>
            <CheckboxMark checked={checked} pressed={pressed} />
          </View>
          <Typography.FormLabelText style={styles.title}>{title}</Typography.FormLabelText>
        </CheckBoxWrapper>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ title: { flexShrink: 1, textAlign: 'left' } });
