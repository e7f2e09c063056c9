import { useWindowDimensions, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { DownChevron } from '#/ui/icons/arrowsAndChevrons';
import { SkeletonBars } from '#/ui/skeletons/SkeletonBars';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';
import { methodCardStyle, ROW_HEIGHT } from './methodCardStyle';

/** Two rows of the list while it is loading. */
export function SavedPaymentMethodsSkeletonLoader() {
  const row = useWindowDimensions().width - 2 * (spacing.spaceFive + spacing.spaceFour);
  const width = row * 0.8;
  return [1, 2].map((row) => (
    <View key={row} style={[methodCardStyle.card, methodCardStyle.head]}>
      <SkeletonShapes width={width} height={ROW_HEIGHT} speed={2}>
        <SkeletonBars
          bars={[
            [0, 22, width, 8, 4],
            [0, 40, width * 0.8, 8, 4],
          ]}
        />
      </SkeletonShapes>
      <DownChevron width="18" />
    </View>
  ));
}
