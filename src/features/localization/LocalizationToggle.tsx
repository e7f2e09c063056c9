import { useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { LinearGradient } from '#/platform/gradient';
import appStateSelectors from '#/state/appStateSelectors';
import { toggleOccasion } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { InsetShadow } from '#/ui/InsetShadow';
import { Typography } from '#/ui/Typography';

type LocalizationToggleProps = {
  /** Called after switching, with whether carryout was selected before. */
  onOccasionChange: (wasCarryout: boolean) => void;
};

const { black100, black200, black900 } = colors.neutral;
const { white } = colors.neutralUtility;

/** A switch between carryout and delivery. */
export function LocalizationToggle({ onOccasionChange }: LocalizationToggleProps) {
  const dispatch = useCustomDispatch();
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const cartIsLoading = useAppSelector(appStateSelectors.cartIsLoadingSelector);
  const storeIsOpening = useAppSelector(appStateSelectors.storeIsOpeningSelector);
  const { width: windowWidth } = useWindowDimensions();
  const [ground, setGround] = useState<string>(black100);
  const width = windowWidth - spacing.spaceEight;

  /** 0 on carryout, 1 on delivery. */
  const place = useDerivedValue(() => withTiming(isCarryout ? 0 : 1));
  const thumbStyle = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() * 0.45 * width }] }));
  const rowStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(place.get(), [0, 1], [0.02 * width, -0.02 * width]) }],
  }));
  const carryoutStyle = useAnimatedStyle(() => ({
    color: interpolateColor(place.get(), [0, 1], [white, black900]),
  }));
  const deliveryStyle = useAnimatedStyle(() => ({
    color: interpolateColor(place.get(), [0, 1], [black900, white]),
  }));

  /** The switch is centred in the window. Presses by screen readers and keyboards have no position. */
  const isOnOtherSide = ({ nativeEvent }: Partial<GestureResponderEvent>) => {
    const x = nativeEvent?.pageX;
    return !x || (isCarryout ? x > windowWidth / 2 : x < windowWidth / 2);
  };

  const press = (event: GestureResponderEvent) => {
    if (cartIsLoading || storeIsOpening || !isOnOtherSide(event)) return;
    dispatch(toggleOccasion());
    onOccasionChange(isCarryout);
  };

  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={labels.localizationSheet.localizationToggle}
      accessibilityValue={{ text: isCarryout ? 'carryout' : 'delivery' }}
      accessibilityHint={
        isCarryout ? hints.localizationSheet.changeToDelivery : hints.localizationSheet.changeToCarryout
      }
      testID={testIds.localizationSheet.localizationToggle}
      onPressIn={(event) => setGround(isOnOtherSide(event) ? black200 : black100)}
      onPressOut={() => setGround(black100)}
      onPress={press}
      style={[styles.pill, { width, backgroundColor: ground }]}
    >
      <Animated.View style={[styles.thumb, thumbStyle]}>
        <LinearGradient
          colors={[colors.primary.red900, colors.primary.red700]}
          start={{ x: 0.5, y: 0 }}
          end={{ x: 0, y: 1 }}
          style={styles.gradient}
        />
      </Animated.View>
      <View style={styles.frame}>
        <InsetShadow radius={36}>
          <View style={styles.sunk} />
        </InsetShadow>
      </View>
      <Animated.View style={[styles.words, rowStyle]}>
        <Typography.AnimatedHeaderThree style={[isCarryout && styles.chosen, carryoutStyle]}>
          Carryout
        </Typography.AnimatedHeaderThree>
        <Typography.AnimatedHeaderThree style={[!isCarryout && styles.chosen, deliveryStyle]}>
          Delivery
        </Typography.AnimatedHeaderThree>
      </Animated.View>
    </Pressable>
  );
}

export default LocalizationToggle;

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', height: 50, borderRadius: 36, overflow: 'hidden' },
  thumb: { position: 'absolute', width: '55%', height: 50, pointerEvents: 'none' },
  gradient: { flex: 1, borderRadius: 36 },
  frame: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  sunk: { height: 45 },
  /** A shadow of the letters; that of a view would be a box. */
  chosen: {
    textShadowColor: colors.transparent.black400,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
  words: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    pointerEvents: 'none',
  },
});
