import { Text, View } from 'react-native';

/** Holds the place of a screen of its own; the profile opens the account-closing page instead. */
export function CloseAccountModal() {
  return (
    <View>
      <Text>CloseAccountModal</Text>
    </View>
  );
}
