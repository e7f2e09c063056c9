import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { AlertTriangleWarning } from './icons/alertMarks';
import { Typography } from './Typography';

type InputErrorProps = {
  errorText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The error message of the field above it. */
export function InputError({ errorText, containerStyle, textStyle }: InputErrorProps) {
  return (
    <View aria-live="polite" style={[styles.strip, containerStyle]}>
      <View style={styles.row}>
        <View>
          <AlertTriangleWarning />
        </View>
        <Typography.HintText style={[styles.text, textStyle]}>{errorText}</Typography.HintText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flex: 1,
    height: 25,
    paddingLeft: 8,
    justifyContent: 'center',
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: colors.neutral.black100,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontFamily: 'OpenSans-SemiBold', paddingLeft: 8 },
});
