import { StyleSheet, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { OverflowHeaderContainer } from './OverflowHeaderContainer';
import { Typography } from './Typography';
import { useScrolledPast } from './useScrolledPast';

type AnimatedHeaderScreenFlatProps<Item> = Pick<
  FlatListProps<Item>,
  'data' | 'renderItem' | 'ListEmptyComponent' | 'onEndReached' | 'onEndReachedThreshold' | 'keyExtractor'
> & {
  title: string;
  /** Disables going back. */
  isLoading?: boolean;
  styles?: StyleProp<ViewStyle>;
  containerStyles?: StyleProp<ViewStyle>;
};

const limit = 50;
/** The most height that the list gains when the title collapses. */
const titleHeight = 72;

/** A list with a large title, which fades as the list is scrolled and then gives its space to the list. */
export function AnimatedHeaderScreenFlat<Item>({
  title,
  isLoading = false,
  styles: listStyle,
  containerStyles,
  ...list
}: AnimatedHeaderScreenFlatProps<Item>) {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const { offset, maximum, isPast, hasPassed, onScroll } = useScrolledPast(limit);
  const shown = useSharedValue(1);

  useAnimatedReaction(
    () => isPast.get(),
    (is, was) => {
      if (is === was) return;
      // A list that barely scrolls would jump back once it has more space, so the title stays.
      const canCollapse = maximum.get() - titleHeight > limit;
      shown.set(withTiming(is && canCollapse ? 0 : 1, { duration: 200 }));
    },
  );
  const collapsing = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, limit], [1, 0], 'clamp'),
    paddingTop: spacing.spaceThree * shown.get(),
    // Android can't measure text with a font size of 0.
    fontSize: Math.max(1, 40 * shown.get()),
  }));

  return (
    <SafeAreaView edges={['right', 'top', 'left']} style={styles.screen}>
      <OverflowHeaderContainer
        isScrolling={hasPassed}
        title={title}
        onPress={goBack}
        backButtonDisabled={isLoading}
      />
      <Typography.AnimatedHeaderOne accessibilityRole="header" style={[styles.title, collapsing]}>
        {title}
      </Typography.AnimatedHeaderOne>
      <Animated.FlatList
        {...list}
        onScroll={onScroll}
        scrollEventThrottle={1}
        style={listStyle}
        contentContainerStyle={containerStyles}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  title: { paddingLeft: spacing.spaceFive },
});
