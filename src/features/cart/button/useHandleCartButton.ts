/*
 * Turns the cart and the visibility of the button into content, animated styles and handlers.
 * Three shared values drive the styles: position slides the button in and out, width changes it
 * between circle and pill, and press changes its colour. One effect moves the button and another
 * reacts to changed content. The content shown is a copy of the cart that is replaced at a chosen
 * moment of the animation, so it can lag behind the store for a while.
 */
import type { Cart } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { tactile } from '#/foundation/tactile';
import { whenIdle } from '#/foundation/whenIdle';
import { openScreen } from '#/navigation/navigationRef';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { getCartItemCount } from '../lines/cartItems';

const timing = { duration: 300 };
const belowScreen = -200;

/** The position, size and content of the cart button. */
export function useHandleCartButton() {
  const { bottom } = useSafeAreaInsets();
  const cart = useAppSelector(orderSelectors.cartSelector);
  const isSheetVisible = useAppSelector(appStateSelectors.isOrderConfirmationSheetVisibleSelector);
  const isCovered = useAppSelector(appStateSelectors.isOrderCoveringScreensSelector);
  const showCartButton = useAppSelector(appStateSelectors.showCartButtonSelector) && !isCovered;

  const [displayedCart, setDisplayedCart] = useState(cart);
  const { items, subtotal, itemsInCart } = contentOf(displayedCart);
  const content = contentOf(cart);
  const lineCount = content.items.length;

  const position = useSharedValue(belowScreen);
  /** 0 is a circle with the icon, 1 a pill with the number of items and the subtotal. */
  const width = useSharedValue(0);
  /** 1 is at rest, 0 is pressed. */
  const press = useSharedValue(1);

  useEffect(() => {
    if (!showCartButton) {
      position.set(withTiming(belowScreen, timing));
    } else if (isSheetVisible) {
      // Set without animation. With a bottom inset of 34 the button stands at 88 + 34 = 122,
      // without an inset at 108.
      position.set((bottom > 0 ? 88 : 108) + bottom);
    } else {
      // The returned function cancels the wait, so a button hidden before the app is idle doesn't
      // slide in afterwards.
      return whenIdle(() => position.set(withTiming(bottom + spacing.spaceTwo, timing)));
    }
  }, [showCartButton, isSheetVisible, bottom, position]);

  // As an effect event it reads the cart of the latest render, even when the timer calls it later.
  const widen = useEffectEvent(() => {
    setDisplayedCart(cart);
    width.set(withTiming(1, timing));
    void tactile.impact.light();
  });
  const tellOfChange = useEffectEvent(() => {
    // With a single line there is no shrinking first: the button opens at once, or stays wide and
    // just gets the new numbers.
    if (lineCount === 1) return widen();
    width.set(withTiming(0, timing));
    // An empty cart keeps the circle, so no timer is needed and the content can be replaced at
    // once.
    if (lineCount === 0) return setDisplayedCart(cart);
    // A wide button shrinks first, so that the customer notices the new number.
    return setTimeout(widen, timing.duration);
  });
  // Depends on the numbers and not on the cart object, so a refetched cart with the same numbers
  // causes no animation or vibration. It also runs when the button reappears.
  useEffect(() => {
    if (!showCartButton) return;
    let shrinking: ReturnType<typeof tellOfChange>;
    const cancel = whenIdle(() => {
      shrinking = tellOfChange();
    });
    // A new change may come during the idle wait or during the 300 ms of shrinking, so both are
    // cancelled. Otherwise the old timer would widen the button in the middle of the next
    // shrinking.
    return () => {
      cancel();
      if (shrinking) clearTimeout(shrinking);
    };
  }, [showCartButton, content.itemsInCart, lineCount, content.subtotal]);

  // Halfway, at 0.5, the icon measures 63 in a button of 105 by 69.
  const iconDimensions = useDerivedValue(() => interpolate(width.get(), [0, 1], [72, 54]));

  return {
    showCartButton,
    iconDimensions,
    items,
    subtotal,
    itemsInCart,
    animateButtonScreenPosition: useAnimatedStyle(() => ({ bottom: position.get() })),
    animateButtonDimensions: useAnimatedStyle(() => ({
      width: interpolate(width.get(), [0, 1], [74, 136]),
      height: interpolate(width.get(), [0, 1], [74, 64]),
    })),
    animateInfoSection: useAnimatedStyle(() => ({ opacity: width.get() })),
    animateIconDimensions: useAnimatedStyle(() => ({
      width: iconDimensions.get(),
      height: iconDimensions.get(),
    })),
    animateIconPosition: useAnimatedStyle(() => {
      const offset = interpolate(width.get(), [0, 1], [0, 4]);
      return { top: offset, right: offset };
    }),
    animateButtonColor: useAnimatedStyle(() => ({
      backgroundColor: interpolateColor(
        press.get(),
        [0, 1],
        [colors.neutral.black700, colors.neutralUtility.black],
      ),
    })),
    handeButtonPress: () => {
      // The button can still be pressed while it slides away.
      if (!showCartButton) return;
      void tactile.impact.light();
      openScreen(Navigators.MenuNavigator, ScreenNames.CartScreen);
    },
    handlePressIn: () => press.set(withSpring(0)),
    handlePressOut: () => press.set(withSpring(1)),
  };
}

export default useHandleCartButton;

/**
 * A missing cart counts as an empty one with a subtotal of 0.
 */
function contentOf(cart?: Cart) {
  const items = cart?.items ?? [];
  return { items, subtotal: cart?.subtotal ?? 0, itemsInCart: getCartItemCount(items) };
}
