import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { hiddenWhen } from '#/platform/screenReader';
import { BackButton } from './BackButton';
import { BottomShadow } from './icons/shadowStrips';
import { Typography } from './Typography';

type OverflowHeaderContainerProps = {
  /** Shows the bar instead of the floating back button. */
  isScrolling: boolean;
  title: string;
  onPress: () => void;
  /** Called before `onPress`. */
  analyticsCall?: () => void;
  backButtonDisabled?: boolean;
  testID?: string;
};

/** The header of a scrolling screen: just a back button, or a bar with the title once the content is scrolled. */
export function OverflowHeaderContainer({
  isScrolling,
  title,
  onPress,
  analyticsCall,
  backButtonDisabled = false,
  testID = testIds.menu.overflowHeaderContainer,
}: OverflowHeaderContainerProps) {
  const { top } = useSafeAreaInsets();
  const barOpacity = useSharedValue(0);
  const bar = useAnimatedStyle(() => ({ opacity: barOpacity.get() }));
  const floating = useAnimatedStyle(() => ({ opacity: 1 - barOpacity.get() }));

  useEffect(() => {
    barOpacity.set(withTiming(isScrolling ? 1 : 0));
  }, [isScrolling, barOpacity]);

  const backButton = (
    <BackButton
      onPress={onPress}
      analyticsCall={analyticsCall}
      disabled={backButtonDisabled}
      testID={testID}
      label="Back, button"
      hint="Tap to go back"
    />
  );
  // Both are always mounted. The hidden one must neither take touches nor be read by screen readers.
  return (
    <>
      <Animated.View
        style={[styles.bar, { top, pointerEvents: isScrolling ? 'auto' : 'none' }, bar]}
        {...hiddenWhen(!isScrolling)}
      >
        <View style={styles.backButton}>{backButton}</View>
        <Typography.HintSemiBoldCapitalized
          style={styles.title}
          testID={testIds.menu.overFlowMenuHeaderTitle}
        >
          {title}
        </Typography.HintSemiBoldCapitalized>
        <View style={styles.shadow}>
          <BottomShadow />
        </View>
      </Animated.View>
      <Animated.View
        style={[styles.floating, { pointerEvents: isScrolling ? 'none' : 'auto' }, floating]}
        {...hiddenWhen(isScrolling)}
      >
        {backButton}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 100,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 30,
    paddingHorizontal: spacing.spaceFive,
    backgroundColor: colors.neutralUtility.white,
  },
  backButton: { position: 'absolute', top: spacing.spaceFive, left: spacing.spaceFive },
  title: { width: '75%', textAlign: 'center' },
  shadow: { position: 'absolute', bottom: -6, left: 0 },
  floating: {
    flexDirection: 'row',
    paddingTop: spacing.spaceFive,
    paddingBottom: spacing.spaceThree,
    paddingLeft: spacing.spaceFive,
  },
});
