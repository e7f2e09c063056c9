import type { LoyaltyReward } from 'client-core';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { plainText } from '#/foundation/texts/plainText';
import { LinearGradient } from '#/platform/gradient';
import { RemoteImage } from '#/platform/remoteImage';
import { CustomButton } from '#/ui/CustomButton';
import { Typography } from '#/ui/Typography';
import { CircleSpinAnimated } from './CircleSpinAnimated';

export type RewardItemAnimatedProps = {
  reward: LoyaltyReward;
  onPress: () => void;
  /** The position in the list, from 1. Each row appears after the one above. */
  index: number;
  /** The reward is being redeemed. */
  loading: boolean;
};

const turn = 750;

/** A reward that the customer can afford, with a button to redeem it. */
export function RewardItemAnimated({ reward, onPress, index, loading }: RewardItemAnimatedProps) {
  const { title, description, imageUrl, metricValue } = reward;
  const { picture, text } = useEntry(turn * index);
  const isNarrow = useWindowDimensions().width < 400;
  return (
    <View style={styles.row}>
      <View style={styles.pictureBox}>
        <CircleSpinAnimated delay={turn * index} duration={turn} />
        <Animated.View style={picture}>
          <RemoteImage source={{ uri: imageUrl }} style={styles.picture} accessibilityIgnoresInvertColors />
        </Animated.View>
      </View>
      <Animated.View style={[styles.text, text]}>
        <Typography.SmallParagraphBold style={styles.title}>{plainText(title)}</Typography.SmallParagraphBold>
        {Boolean(description) && (
          <Typography.HintText style={styles.description}>{description}</Typography.HintText>
        )}
        <View style={styles.actions}>
          <Price points={metricValue} />
          <CustomButton
            buttonText={metricValue > 0 ? 'Redeem' : ' Get Started'}
            onPress={onPress}
            loading={loading}
            color={colors.neutralUtility.white}
            textColor={colors.primary.red700}
            fontSize={15}
            width={isNarrow ? 102 : 130}
            height={28}
            accessibilityLabel="Redeem reward, button"
            accessibilityHint="Redeems the reward"
            testID={`RedeemRewardButton${index}`}
          />
        </View>
      </Animated.View>
    </View>
  );
}

function Price({ points }: { points: number }) {
  return (
    <LinearGradient
      colors={[colors.primary.red900, colors.primary.red700]}
      start={{ x: 0, y: 0 }}
      end={{ x: 0, y: 1 }}
      style={styles.price}
    >
      <Typography.SmallParagraphSemiBold style={styles.priceText}>
        {points > 0 ? (
          <>
            <Typography.SmallParagraphSemiBold style={styles.points}>
              {points}
            </Typography.SmallParagraphSemiBold>
            <Typography.SmallParagraphSemiBold style={styles.unit}>PTS</Typography.SmallParagraphSemiBold>
          </>
        ) : (
          'FREE!'
        )}
      </Typography.SmallParagraphSemiBold>
    </LinearGradient>
  );
}

/** Animates a new row: the picture grows and rotates while the text slides in. */
function useEntry(delay: number) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withDelay(delay, withTiming(1, { duration: turn })));
  }, [delay, progress]);
  return {
    picture: useAnimatedStyle(() => ({
      opacity: progress.get(),
      transform: [
        { rotate: `${interpolate(progress.get(), [0, 1], [45, 0])}deg` },
        { scale: interpolate(progress.get(), [0, 1], [0.5, 1]) },
      ],
    })),
    text: useAnimatedStyle(() => ({
      opacity: progress.get(),
      transform: [{ translateX: interpolate(progress.get(), [0, 1], [100, 0]) }],
    })),
  };
}

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 20,
    paddingVertical: 18,
    paddingHorizontal: spacing.spaceFive,
  },
  pictureBox: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 100, height: 100, borderRadius: 50 },
  text: { flex: 1 },
  title: { width: '90%', marginBottom: 5, fontSize: 21, color: white },
  description: { marginLeft: 4, fontWeight: '600', color: white },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.spaceFour,
    rowGap: spacing.spaceTwo,
    marginTop: 10,
  },
  price: { width: 60, paddingVertical: 2, borderWidth: 1, borderColor: white, borderRadius: 4 },
  priceText: { textAlign: 'center', color: white },
  points: { fontSize: 15, color: white },
  unit: { fontSize: 13, color: white },
});
