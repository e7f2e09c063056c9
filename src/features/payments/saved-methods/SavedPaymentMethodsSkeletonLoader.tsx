import { View } from 'react-native';
import { DownChevron } from '#/ui/icons/arrowsAndChevrons';
import { SkeletonBars } from '#/ui/skeletons/SkeletonBars';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';
import { methodCardStyle, ROW_HEIGHT } from './methodCardStyle';

/** Two rows of the list while it is loading. */
export function SavedPaymentMethodsSkeletonLoader() {
  return [1, 2].map((row) => (
    <View key={row} style={[methodCardStyle.card, methodCardStyle.head]}>
      <SkeletonShapes width="80%" height={ROW_HEIGHT} speed={2}>
        <SkeletonBars
          bars={[
            [0, 22, 260, 8, 4],
            [0, 40, 208, 8, 4],
          ]}
        />
      </SkeletonShapes>
      <DownChevron width="18" />
    </View>
  ));
}
