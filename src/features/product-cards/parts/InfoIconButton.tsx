import { Pressable, type PressableStateCallbackType } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { InfoCircle } from '#/ui/icons/alertMarks';

type InfoIconButtonProps = {
  onPress: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/** Opens a sheet with more information about a product. */
export function InfoIconButton(props: InfoIconButtonProps) {
  return (
    <Pressable
      {...props}
      accessibilityRole="button"
      hitSlop={16}
      testID={testIds.infoSheet.infoIconButton}
      style={dimmedWhilePressed}
    >
      <InfoCircle width={16} height={16} color={colors.neutral.black800} />
    </Pressable>
  );
}

const dimmedWhilePressed = ({ pressed }: PressableStateCallbackType) => ({ opacity: pressed ? 0.5 : 1 });
