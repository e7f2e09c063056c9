import { StyleSheet } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';
import { DealBuilderSectionTitles } from '../DealBuilderSectionTitles';
import dealBuilderSelectors, { type DealBuilderSection } from '../dealBuilderSelectors';
import { useShownDeal } from '../useShownDeal';

/** The heading of a group of steps. Only shown if there are several groups. */
export function SectionHeader({ section: { title } }: { section: DealBuilderSection }) {
  const { showSections, allSelected } = useShownDeal(dealBuilderSelectors.dealBuilderSectionsSelector);
  if (!showSections || (allSelected && title === DealBuilderSectionTitles.KeepBuilding)) return null;
  return (
    <Typography.HeaderTwo
      accessibilityRole="header"
      style={styles.title}
      testID={testIds.dealBuilder.sectionHeader(title)}
    >
      {title}
    </Typography.HeaderTwo>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: spacing.spaceFive, paddingHorizontal: spacing.spaceFive },
});
