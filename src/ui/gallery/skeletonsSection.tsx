/*
 * Builds the gallery section for the loading placeholders, in which each Specimen pairs a label
 * with placeholders drawn in place. They get no data: one takes its measures as props, one takes a
 * switch for headers, and the rest are used bare. FullWidth wraps those that are to reach 24
 * points further out at both sides, and plain View wrappers give others a height or a red ground.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import type { GallerySection } from './GallerySection';
import { Specimen } from './Specimen';
import { CyoPizzaBuilderSkeletonLoaders } from '../skeletons/CyoPizzaBuilderSkeletonLoaders';
import { EditProfileSkeletonLoader } from '../skeletons/EditProfileSkeletonLoader';
import { InboxSkeletonLoader } from '../skeletons/InboxSkeletonLoader';
import { MultiStepDealScreenSkeleton } from '../skeletons/MultiStepDealScreenSkeleton';
import { PizzaInterstitialFooterSkeletonLoaders } from '../skeletons/PizzaInterstitialFooterSkeletonLoaders';
import { PizzaInterstitialSkeletonLoaders } from '../skeletons/PizzaInterstitialSkeletonLoaders';
import { RewardsSkeletonLoader } from '../skeletons/RewardsSkeletonLoader';
import { SkeletonLoader } from '../skeletons/SkeletonLoader';
import { SkeletonMenuCardList } from '../skeletons/SkeletonMenuCardList';
import { SkeletonOrderDetailsSection } from '../skeletons/SkeletonOrderDetailsSection';
import { SkeletonPizzaScreen } from '../skeletons/SkeletonPizzaScreen';
import { VellRewardsPointsSkeletonLoader } from '../skeletons/VellRewardsPointsSkeletonLoader';

/**
 * FullWidth and styles stand further down. FullWidth is a hoisted function, and styles is read
 * only when Specimens renders, after the module has been evaluated. Reading styles directly in
 * this object would throw.
 */
export const skeletonsSection: GallerySection = {
  name: 'Skeletons',
  // The fixed heights belong to the specimens, not to the placeholders: the card list gets 560
  // points, and 720 when showHeader is set. When a placeholder grows, its number here has to
  // follow, since FullWidth cuts off what does not fit.
  Specimens: () => (
    <>
      <Specimen name="SkeletonLoader, as an arrival time">
        <SkeletonLoader width={207} height={8} rx="4" ry="4" viewBox="0 0 207 8" />
      </Specimen>
      <Specimen name="VellRewardsPointsSkeletonLoader">
        <VellRewardsPointsSkeletonLoader />
      </Specimen>
      <Specimen name="RewardsSkeletonLoader">
        <View style={styles.red}>
          <RewardsSkeletonLoader />
        </View>
      </Specimen>
      <Specimen name="SkeletonOrderDetailsSection">
        <SkeletonOrderDetailsSection />
      </Specimen>
      <Specimen name="EditProfileSkeletonLoader">
        <FullWidth>
          <EditProfileSkeletonLoader />
        </FullWidth>
      </Specimen>
      <Specimen name="InboxSkeletonLoader">
        <FullWidth>
          <InboxSkeletonLoader />
        </FullWidth>
      </Specimen>
      <Specimen name="SkeletonMenuCardList">
        <View style={{ height: 560 }}>
          <SkeletonMenuCardList />
        </View>
      </Specimen>
      <Specimen name="SkeletonMenuCardList with section headers">
        <View style={{ height: 720 }}>
          <SkeletonMenuCardList showHeader />
        </View>
      </Specimen>
      <Specimen name="SkeletonPizzaScreen">
        <FullWidth height={1100}>
          <SkeletonPizzaScreen />
        </FullWidth>
      </Specimen>
      <Specimen name="CyoPizzaBuilderSkeletonLoaders">
        <FullWidth height={860}>
          <CyoPizzaBuilderSkeletonLoaders />
        </FullWidth>
      </Specimen>
      <Specimen name="MultiStepDealScreenSkeleton">
        <FullWidth>
          <MultiStepDealScreenSkeleton />
        </FullWidth>
      </Specimen>
      <Specimen name="PizzaInterstitialSkeletonLoaders, with its footer">
        <FullWidth>
          <PizzaInterstitialSkeletonLoaders />
          <View style={{ height: 110 }}>
            <PizzaInterstitialFooterSkeletonLoaders />
          </View>
        </FullWidth>
      </Specimen>
    </>
  ),
};

/**
 * Pulls its children out by 24 points at the left and at the right, so a parent with 312 points
 * between its paddings gives them 360. Leave out height for content that has a height of its own;
 * the style value is then undefined and the layout measures the children.
 */
function FullWidth({ children, height }: { children: ReactNode; height?: number }) {
  return <View style={[styles.fullWidth, { height }]}>{children}</View>;
}

/**
 * The margin of -24 cancels a side padding of 24 around the specimen. If that padding changes,
 * this number must change with it, or the wide pictures stop short of the edge or run over it.
 */
const styles = StyleSheet.create({
  red: { padding: 24, backgroundColor: colors.primary.red700 },
  fullWidth: { marginHorizontal: -24, overflow: 'hidden' },
});
