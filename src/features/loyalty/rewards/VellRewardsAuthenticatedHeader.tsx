import { useEffect } from 'react';
import { Dimensions, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import type { VellRewardsExpirationDetails } from '#/foundation/vellRewardsPoints';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { AlertTriangleSmall } from '#/ui/icons/alertMarks';
import { CloseIcon } from '#/ui/icons/controlGlyphs';
import { VellRewardsIcon } from '#/ui/icons/programmeArtwork';
import { Star } from '#/ui/icons/stars';
import { VellRewardsPointsSkeletonLoader } from '#/ui/skeletons/VellRewardsPointsSkeletonLoader';
import { Typography } from '#/ui/Typography';
import { InboxLink } from '../InboxLink';
import { RedArea } from '../RedArea';
import { pointsFontSize } from './pointsFontSize';

export const PointsAbbreviation = { Singular: 'PT', Plural: 'PTS' } as const;
export type PointsAbbreviation = (typeof PointsAbbreviation)[keyof typeof PointsAbbreviation];

type VellRewardsAuthenticatedHeaderProps = {
  expirationDetails: VellRewardsExpirationDetails;
  isLoading?: boolean;
  isError: boolean;
  fadeIn: AnimatedStyle<ViewStyle>;
};

const ids = testIds.vellRewardsAuthenticatedHeader;

/** Shows the member's points, how many of them the cart uses, when they expire, and a link to the inbox. */
export function VellRewardsAuthenticatedHeader({
  expirationDetails: { finalAvailablePoints, message },
  isLoading = true,
  isError,
  fadeIn,
}: VellRewardsAuthenticatedHeaderProps) {
  const pointsInCart = useAppSelector(orderSelectors.appliedLoyaltyPointsSelector);
  const hasTotal = !isLoading && !isError;
  const hasCartLine = hasTotal && pointsInCart > 0;

  useEffect(() => {
    if (!isError) return;
    const text1 = 'There was an error loading your Rewards Points';
    showToast({ type: 'errorToast', text1, props: { dismissable: true } });
  }, [isError]);

  return (
    <RedArea style={styles.header}>
      <View style={styles.topRow}>
        <VellRewardsIcon />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={labels.commonComponents.closeButton}
          hitSlop={spacing.spaceTwo}
          onPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.Menu)}
          style={({ pressed }) => [styles.close, pressed && styles.closePressed]}
        >
          <CloseIcon color={colors.primary.red900} />
        </Pressable>
      </View>
      <Animated.View style={fadeIn}>
        <View style={[styles.pointsRow, isLoading && styles.loadingRow]}>
          <View>
            {isLoading && <VellRewardsPointsSkeletonLoader />}
            {hasTotal && <PointsTotal points={finalAvailablePoints} />}
            {hasCartLine && (
              <Typography.SmallParagraphBold style={[styles.unit, styles.inCart]} testID={ids.pointsInCart}>
                {`${pointsInCart} ${appCopy.vellRewards.inCart}`}
              </Typography.SmallParagraphBold>
            )}
          </View>
          <InboxLink fontSize={16} style={[styles.inbox, hasCartLine && styles.raised]} />
        </View>
        {hasTotal && message && finalAvailablePoints > 0 && (
          <View style={styles.notice}>
            <AlertTriangleSmall />
            <Typography.HintText style={styles.noticeText} testID={ids.pointsExpirationMsg}>
              {message}
            </Typography.HintText>
          </View>
        )}
      </Animated.View>
    </RedArea>
  );
}

function PointsTotal({ points }: { points: number }) {
  const fontSize = pointsFontSize(points, Dimensions.get('screen').width);
  return (
    <View style={styles.total}>
      <Typography.TitleText style={[styles.number, { fontSize }]} testID={ids.pointsTotalText}>
        {points.toLocaleString('en-US')}
      </Typography.TitleText>
      <View>
        <Star size={22} />
        <Typography.SmallParagraphBold style={styles.unit} testID={ids.pointsTextAbbreviation}>
          {points === 1 ? PointsAbbreviation.Singular : PointsAbbreviation.Plural}
        </Typography.SmallParagraphBold>
      </View>
    </View>
  );
}

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  header: { paddingTop: 60, paddingHorizontal: spacing.spaceFive, paddingBottom: spacing.spaceTwo },
  topRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.spaceFour,
  },
  close: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: white,
  },
  closePressed: { backgroundColor: colors.neutral.black200 },
  pointsRow: { flexDirection: 'row', justifyContent: 'space-between' },
  loadingRow: { marginBottom: 30 },
  total: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  number: { height: 54, lineHeight: 64, color: white },
  unit: { fontSize: 16, letterSpacing: 1, color: white },
  inCart: { marginTop: spacing.spaceOne },
  inbox: { alignSelf: 'flex-end' },
  raised: { marginBottom: spacing.spaceFour },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    columnGap: spacing.spaceTwo,
    marginVertical: spacing.spaceThree,
    paddingVertical: spacing.spaceTwo,
    paddingHorizontal: spacing.spaceThree,
    borderRadius: 8,
    backgroundColor: white,
  },
  noticeText: { flexShrink: 1 },
});
