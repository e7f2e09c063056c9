import { Activity } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useMedallia } from '#/features/marketing/useMedallia';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { SkeletonMenuCardList } from '#/ui/skeletons/SkeletonMenuCardList';
import { MenuBanner } from './banner/MenuBanner';
import { MenuCategoryBar } from './MenuCategoryBar';
import { MenuSectionList } from './MenuSectionList';
import { useMenuScreen } from './useMenuScreen';

/** The store's menu, where every order begins and ends. */
export function MenuScreen() {
  const { isFetching, hasList, error, hasFocus, reportLoaded } = useMenuScreen();
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector);
  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <SurveyReports />
      <MenuBanner isMenuFetching={isFetching} menuLoadError={error} hasFocus={hasFocus} />
      <MenuCategoryBar loading={isFetching} />
      {isFetching && (
        <View style={styles.skeleton}>
          <SkeletonMenuCardList showHeader />
        </View>
      )}
      {hasList && (
        <Activity mode={isFetching ? 'hidden' : 'visible'}>
          {/* Another store's menu begins at the top. */}
          <MenuSectionList key={storeNumber} onLayout={reportLoaded} />
        </Activity>
      )}
    </SafeAreaView>
  );
}

/** Renders nothing; it is a component of its own so that the menu doesn't render whenever another screen opens. */
function SurveyReports() {
  useMedallia();
  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  skeleton: { flex: 1, paddingTop: spacing.spaceFive, paddingHorizontal: spacing.spaceFive },
});
