import { Text, View } from 'react-native';

/** Placeholder for a popup that nothing opens yet. */
export const ItemModal = () => (
  <View>
    <Text>ItemModal</Text>
  </View>
);
