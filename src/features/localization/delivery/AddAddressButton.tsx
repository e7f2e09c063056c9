import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Plus } from '#/ui/icons/controlGlyphs';
import { Typography } from '#/ui/Typography';

type AddAddressButtonProps = { title: string; onPress: () => void; testID?: string };

export function AddAddressButton({ title, onPress, testID }: AddAddressButtonProps) {
  // Disabled while a store is opening, because its menu would cover the address form.
  const storeIsOpening = useAppSelector(appStateSelectors.storeIsOpeningSelector);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={labels.localizationSheet.addNewAddressButton}
      accessibilityHint={hints.localizationSheet.addNewAddressButton}
      testID={testID}
      disabled={storeIsOpening}
      onPress={onPress}
      hitSlop={12}
      style={styles.row}
    >
      {({ pressed }) => {
        const color = pressed ? colors.primary.red700 : colors.neutral.black900;
        return (
          <>
            <Plus size="m" color={color} />
            <Typography.SmallParagraphSemiBold style={{ color }}>{title}</Typography.SmallParagraphSemiBold>
          </>
        );
      }}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.spaceTwo },
});
