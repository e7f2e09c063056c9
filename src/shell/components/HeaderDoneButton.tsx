import { Button, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { useGoBack } from '#/navigation/useGoBack';

export function HeaderDoneButton() {
  const { goBack } = useGoBack();
  return (
    <View style={{ marginLeft: spacing.spaceFour }}>
      <Button title="Done" color={colors.primary.red700} onPress={goBack} />
    </View>
  );
}

/** For a stack header's left item, which wants the component itself. */
export const headerButtonFunction = () => HeaderDoneButton;
