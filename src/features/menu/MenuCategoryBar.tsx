import { ScrollView, StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { useAppSelector } from '#/state/storeHooks';
import { CategoryButton } from '#/ui/CategoryButton';
import { SkeletonBars } from '#/ui/skeletons/SkeletonBars';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';
import { handleNavToScreen } from './handleNavToScreen';
import { menuSelectors } from './hub/menuSelectors';

/** A bar with buttons for all categories of the menu. */
export function MenuCategoryBar({ loading }: { loading: boolean }) {
  const sections = useAppSelector(menuSelectors.menuHubSections);
  const { logScreenView } = useAnalytics();

  const openCategory = (id: string) => {
    handleNavToScreen({ category: id });
    logScreenView({ screen_name: id });
  };

  return (
    <View style={styles.bar} testID={testIds.menu.menuScrollBar}>
      {loading || sections.length === 0 ? (
        <MenuCategoryBarSkeletonLoaders />
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.buttons}
          testID={testIds.menuCategoryBar.categoryList}
        >
          {sections.map(({ key, title, category }) => (
            <CategoryButton
              key={key}
              title={title}
              onPress={() => openCategory(category.id)}
              testId={testIds.menuCategoryBar.menuCategoryBarButton(category.id)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

export function MenuCategoryBarSkeletonLoaders() {
  return (
    <SkeletonShapes
      width={600}
      height={55}
      viewBox="0 0 600 55"
      speed={2}
      backgroundColor={colors.neutral.black200}
      foregroundColor={colors.neutral.black100}
    >
      <SkeletonBars bars={pills} />
    </SkeletonShapes>
  );
}

const pills = [10, 93, 177, 262, 345, 429].map((x) => [x, 12, 70, 30, 14] as const);

const shadowOffset = 12;

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    minHeight: 55,
    // The shadow falls to the right; its left end stays out of sight.
    marginLeft: -shadowOffset,
    paddingLeft: shadowOffset,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
    shadowOffset: { width: shadowOffset, height: shadowOffset },
    shadowOpacity: 0.08,
  },
  buttons: { paddingRight: spacing.spaceEight },
});
