import { Dimensions, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { useGoBack } from '#/navigation/useGoBack';

type GrabberProps = {
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  /** Goes back when pressed. */
  tapToClose?: boolean;
};

/** The bar for dragging a sheet screen. */
export function Grabber({ tapToClose = false, ...barProps }: GrabberProps) {
  const { goBack } = useGoBack();
  return (
    <Pressable accessibilityRole="button" onPress={tapToClose ? goBack : undefined}>
      <View {...barProps} style={styles.bar} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: Dimensions.get('screen').width / 5,
    height: 4,
    borderRadius: 40,
    marginTop: 8,
    marginBottom: 20,
    alignSelf: 'center',
    backgroundColor: colors.neutral.black400,
  },
});
