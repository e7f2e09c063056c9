import { Button } from 'react-native';
import { useGoBack } from '#/navigation/useGoBack';

export function HeaderDoneButton() {
  const { goBack } = useGoBack();
  return <Button title="Done" onPress={goBack} />;
}

/** For a stack header's left item, which wants the component itself. */
export const headerButtonFunction = () => HeaderDoneButton;
