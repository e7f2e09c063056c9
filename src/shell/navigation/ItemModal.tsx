import { Text, View } from 'react-native';

/** Holds the place of a popup for single items, which nothing opens yet. */
export const ItemModal = () => (
  <View>
    <Text>ItemModal</Text>
  </View>
);
