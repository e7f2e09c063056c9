/*
 * Fills the window with a placeholder made of a wide block, two columns, a full bar, three
 * labelled rows and a last bar. The upper shapes move down with the top safe area inset, while the
 * last bar is measured up from the window's bottom.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';
import { strongShimmer } from './strongShimmer';

/** A deal of several steps while its builder loads. */
export function MultiStepDealScreenSkeleton({ testID }: { testID?: string }) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const content = width - 48;
  // Leaves a gap of 20 between the columns: with a width of 400, `content` is 352 and `half` 166,
  // so the second column runs from 210 to 376.
  const half = content / 2 - 10;
  return (
    <View style={styles.screen}>
      <SkeletonShapes {...strongShimmer} width={width} height={height} testID={testID}>
        <SkeletonBars
          bars={[
            [0, top + 20, width, 120],
            [24, top + 160, half, 20, 5],
            [24 + half + 20, top + 160, half, 20, 5],
            [24, top + 200, content, 50, 10],
            ...[320, 420, 520].flatMap((y) => [
              [24, top + y, content / 3, 20, 5] as const,
              [24, top + y + 30, content, 50, 10] as const,
            ]),
            [24, height - 120, content, 60, 10],
          ]}
        />
      </SkeletonShapes>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: colors.neutralUtility.white } });
