import { StyleSheet, Text, View } from 'react-native';
import { appName, appVersion } from '#/platform/settings';

export function App() {
  return (
    <View style={styles.screen}>
      <Text style={styles.name}>{appName}</Text>
      <Text>{appVersion}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 32, fontWeight: '700' },
});
