import type { ReactNode, Ref } from 'react';
import {
  KeyboardAvoidingView,
  type ScrollView,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { OverflowHeaderContainer } from './OverflowHeaderContainer';
import { Typography } from './Typography';
import { useScrolledPast } from './useScrolledPast';

type AnimatedHeaderScreenProps = {
  /** A ref to the scroll view. */
  ref?: Ref<ScrollView>;
  children?: ReactNode;
  title: string;
  /** Disables going back. */
  isLoading?: boolean;
  styles?: StyleProp<ViewStyle>;
  containerStyles?: StyleProp<ViewStyle>;
  /** Stays below the scroll view, and behind the keyboard. */
  footer?: ReactNode;
  testID?: string;
  titleTestID?: string;
};

const fade = { duration: 50, easing: Easing.ease };

/** A scrolling screen with a large title, which is replaced by a bar as soon as the content is scrolled. */
export function AnimatedHeaderScreen({
  ref,
  children,
  title,
  isLoading = false,
  styles: scrollStyle,
  containerStyles,
  footer,
  testID,
  titleTestID,
}: AnimatedHeaderScreenProps) {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const { bottom } = useSafeAreaInsets();
  const { isPast, hasPassed, onScroll } = useScrolledPast(1);
  const titleFade = useAnimatedStyle(() => ({ opacity: withTiming(isPast.get() ? 0 : 1, fade) }));

  return (
    <SafeAreaView edges={['right', 'top', 'left']} style={styles.screen}>
      <OverflowHeaderContainer
        isScrolling={hasPassed}
        title={title}
        onPress={goBack}
        backButtonDisabled={isLoading}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.rest}>
        <Animated.ScrollView
          ref={ref}
          onScroll={onScroll}
          scrollEventThrottle={1}
          keyboardShouldPersistTaps="handled"
          testID={testID}
          style={[styles.content, scrollStyle]}
          contentContainerStyle={[!footer && { paddingBottom: bottom }, containerStyles]}
        >
          <Typography.AnimatedHeaderOne
            accessibilityRole="header"
            style={[styles.title, titleFade]}
            testID={titleTestID}
          >
            {title}
          </Typography.AnimatedHeaderOne>
          {children}
        </Animated.ScrollView>
      </KeyboardAvoidingView>
      {footer}
    </SafeAreaView>
  );
}

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: white },
  rest: { flex: 1 },
  content: { flex: 1, backgroundColor: white },
  title: { paddingTop: spacing.spaceThree, paddingHorizontal: spacing.spaceFive },
});
