import { View } from 'react-native';

/** Room between the elements of a row. */
export function Gap({ width }: { width: number }) {
  return <View style={{ width }} />;
}
