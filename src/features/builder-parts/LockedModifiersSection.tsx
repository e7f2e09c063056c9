import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { Typography } from '#/ui/Typography';
import type { BuilderSection } from './builderSection';
import { removeSizeFromWingName } from './removeSizeFromWingName';

type Entry = { name: string; description?: string | null };

type LockedModifiersSectionProps = {
  /** Sections with a single entry each. */
  singleItemSections: Pick<BuilderSection<Entry>, 'componentId' | 'data'>[];
  /** The styles of wings, in the wings builder. */
  wingsStyle?: Entry[];
  testID?: string;
};

/** Lists the parts of a product for which there is no choice. */
export function LockedModifiersSection({
  singleItemSections,
  wingsStyle,
  testID,
}: LockedModifiersSectionProps) {
  const [style, ...furtherStyles] = wingsStyle ?? [];
  return (
    <View style={styles.block} testID={testID}>
      {style && furtherStyles.length === 0 && <LockedRow label="Style" value={style.name} />}
      {singleItemSections.map(({ componentId, data: [entry] }) => (
        <LockedRow
          key={componentId}
          label={stringUtils.capitalizeFirstLetter(componentId)}
          value={removeSizeFromWingName(entry?.name ?? '')}
          hint={componentId === 'crust' ? entry?.description : undefined}
        />
      ))}
    </View>
  );
}

export default LockedModifiersSection;

const LockedRow = ({ label, value, hint }: { label: string; value: string; hint?: string | null }) => (
  <View style={styles.row}>
    <Typography.HeaderTwo accessibilityRole="header" style={styles.label}>
      {label}
    </Typography.HeaderTwo>
    <View style={styles.value}>
      <Typography.LargeParagraphSemiBold>{value}</Typography.LargeParagraphSemiBold>
      {Boolean(hint) && <Typography.HintText>{hint}</Typography.HintText>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: {
    zIndex: -1,
    paddingTop: spacing.spaceFive,
    paddingHorizontal: spacing.spaceFive,
    backgroundColor: colors.neutral.black100,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    columnGap: spacing.spaceThree,
    marginBottom: spacing.spaceFive,
  },
  label: { flex: 1 },
  value: { flex: 3 },
});
