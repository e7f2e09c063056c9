import { useEffect, type ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View, type FlatListProps } from 'react-native';
import Animated, { useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { hiddenWhen } from '#/platform/screenReader';
import { BackButton } from './BackButton';
import { centredTitleOffset } from './centredTitleOffset';
import { BottomShadow } from './icons/shadowStrips';
import { SkeletonMenuCardList } from './skeletons/SkeletonMenuCardList';
import { Typography } from './Typography';
import { useScrolledPast } from './useScrolledPast';

export type OverflowHeaderMenuListProps<Item> = Pick<FlatListProps<Item>, 'renderItem' | 'numColumns'> & {
  title: string;
  subtitle?: string;
  data?: readonly Item[];
  /** Test id of the list. */
  listId?: string;
  isLoading?: boolean;
  initialNumToRender?: number;
  ListFooterComponent?: ReactElement;
  /** Shown before the entries, if there are any. */
  initialItem?: ReactElement;
};

const slow = { duration: 500 };

/** The screen of a menu category: a list under a large title, and a bar that slides in over scrolled entries. */
export function OverflowHeaderMenuList<Item extends { id: string }>({
  title,
  subtitle,
  data,
  numColumns = 1,
  listId,
  isLoading = false,
  initialNumToRender = 10,
  initialItem,
  ...list
}: OverflowHeaderMenuListProps<Item>) {
  const { goBack } = useGoBack();
  const { offset, isPast, hasPassed, onScroll } = useScrolledPast(60);
  const headFade = useAnimatedStyle(() => ({ opacity: withTiming(isPast.get() ? 0 : 1, slow) }));
  const barMotion = useAnimatedStyle(() => ({
    opacity: withTiming(isPast.get() ? 1 : 0, slow),
    transform: [
      { translateY: isPast.get() ? withTiming(barTravel, slow) : withDelay(500, withTiming(0, slow)) },
    ],
  }));

  const isNotFound = title === appCopy.menu.categoryNotFound;
  const isSkeleton = !isNotFound && (isLoading || data?.length === 0);
  useEffect(() => {
    // The list that replaces the skeleton starts at the top.
    if (isSkeleton) offset.set(0);
  }, [isSkeleton, offset]);

  const head = (
    <Animated.View key={title} style={[styles.head, headFade]}>
      <BackButton
        onPress={goBack}
        testID={`${title}-back-button-overflow-header`}
        label="Back, link"
        hint="Tap to go back to the homepage"
      />
      <Typography.HeaderOne
        accessibilityRole="header"
        style={styles.title}
        testID={testIds.menu.overflowHeaderTitle(title)}
      >
        {title}
      </Typography.HeaderOne>
      <Typography.HeaderTwo>{subtitle}</Typography.HeaderTwo>
    </Animated.View>
  );

  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.bar, barMotion]} {...hiddenWhen(!hasPassed)}>
        <CompactBar title={title} onBackPress={goBack} />
      </Animated.View>
      {isSkeleton ? (
        <View style={styles.loading} testID={testIds.lineup.lineupScreenHeaderLoadingTitle}>
          {head}
          <SkeletonMenuCardList />
        </View>
      ) : (
        <Animated.FlatList
          {...list}
          // A new key, because a list can't change its number of columns.
          key={numColumns}
          data={data}
          numColumns={numColumns}
          // A product may be listed once for each of its sizes.
          keyExtractor={({ id }, index) => `${id} ${index}`}
          initialNumToRender={initialNumToRender}
          ListHeaderComponent={
            <>
              {head}
              {!isLoading && data?.length ? initialItem : null}
            </>
          }
          ItemSeparatorComponent={Separator}
          onScroll={onScroll}
          scrollEventThrottle={1}
          style={styles.list}
          contentContainerStyle={styles.entries}
          testID={listId}
        />
      )}
    </View>
  );
}

function CompactBar({ title, onBackPress }: { title: string; onBackPress: () => void }) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ width, height: barHeight }}>
      <View style={styles.barRow}>
        <BackButton
          onPress={onBackPress}
          testID={`${title}-back-button`}
          label="Back, link"
          hint="Tap to go back to the homepage"
        />
        <Typography.HintSemiBoldCapitalized
          style={[styles.barTitle, { left: centredTitleOffset(title, width) }]}
          testID={testIds.menu.overflowHeaderTitle(title)}
        >
          {title}
        </Typography.HintSemiBoldCapitalized>
      </View>
      <View style={styles.shadow}>
        <BottomShadow />
      </View>
    </View>
  );
}

function Separator() {
  return <View style={styles.separator} />;
}

const barHeight = 60;
const barTravel = 200;
const { white } = colors.neutralUtility;
const { spaceThree, spaceFive } = spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, marginBottom: -35, backgroundColor: white },
  bar: { position: 'absolute', zIndex: 1, top: -barTravel, backgroundColor: white },
  barRow: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: spaceFive,
    paddingBottom: 10,
  },
  shadow: { position: 'absolute', top: '100%' },
  barTitle: { position: 'absolute', bottom: 15 },
  head: { paddingVertical: spaceThree },
  title: { paddingTop: 30 },
  loading: { flex: 1, paddingVertical: spaceThree, paddingHorizontal: spaceFive },
  list: { padding: spaceThree, backgroundColor: white },
  entries: { paddingBottom: 50, paddingHorizontal: spaceThree },
  separator: { paddingVertical: spaceThree },
});
