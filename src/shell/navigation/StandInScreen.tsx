import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '#/foundation/colors';

/** Holds the place of a screen that is still to be built, under its route's name. */
export function StandInScreen() {
  const { name, params } = useRoute();
  return (
    <View style={styles.screen} testID={name}>
      <Text style={styles.name}>{name}</Text>
      {params && <Text>{JSON.stringify(params)}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.neutralUtility.white,
  },
  name: { fontSize: 24, fontWeight: '700', marginBottom: 8 },
});
