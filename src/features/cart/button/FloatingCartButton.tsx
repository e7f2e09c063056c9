/*
 * Draws the cart button as a round icon that widens into a pill with the number of items and the
 * subtotal. The hook supplies the content, the animated styles and the press handlers, and the
 * component places them on its views. The button stays mounted while it is below the screen, so
 * its visibility also decides whether screen readers and the keyboard can reach it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import { CartIcon } from '#/ui/icons/CartIcon';
import { Typography } from '#/ui/Typography';
import { useHandleCartButton } from './useHandleCartButton';

/**
 * Created once for the module; a new component type on each render would remount the button and
 * interrupt its animation.
 */
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** Slides in from below, and shows the number of items and the subtotal. */
export function FloatingCartButton() {
  const { right } = useSafeAreaInsets();
  const button = useHandleCartButton();
  // The accessibility label uses the number of lines in items, whereas the visible number,
  // itemsInCart, adds up their quantities.
  const { items, itemsInCart, subtotal, showCartButton } = button;
  // The subtotal is in cents, so 1000 becomes $10.00. A text of up to 7 characters, such as
  // $999.99, keeps the normal size.
  const price = formatPrice(subtotal);

  return (
    <AnimatedPressable
      onPress={button.handeButtonPress}
      onPressIn={button.handlePressIn}
      onPressOut={button.handlePressOut}
      // While the button is below the screen, screen readers and keyboards mustn't reach it either.
      aria-hidden={!showCartButton}
      tabIndex={showCartButton ? 0 : -1}
      accessibilityRole="link"
      accessibilityLabel={`Checkout, ${items.length} items, link`}
      accessibilityHint="tap to view order and checkout"
      testID={testIds.menu.cartButton}
      style={[
        styles.button,
        { right: right + spacing.spaceTwo },
        button.animateButtonScreenPosition,
        button.animateButtonDimensions,
        button.animateButtonColor,
      ]}
    >
      <Animated.View style={[styles.info, button.animateInfoSection]}>
        <View style={styles.count}>
          <Typography.HintTextBold style={styles.text}>{itemsInCart}</Typography.HintTextBold>
          <Typography.HintTextBold style={styles.text}>
            {itemsInCart > 1 ? ' ITEMS' : ' ITEM'}
          </Typography.HintTextBold>
        </View>
        <Typography.LargeParagraphSemiBold style={[styles.text, price.length > 7 && styles.longPrice]}>
          {price}
        </Typography.LargeParagraphSemiBold>
      </Animated.View>
      <Animated.View style={[styles.icon, button.animateIconPosition]}>
        <CartIcon animatedStyles={button.animateIconDimensions} />
      </Animated.View>
    </AnimatedPressable>
  );
}

/**
 * The texts are placed absolutely, and the hidden overflow cuts them off while the button is
 * narrow. The radius of 64 is more than half of either height, 74 or 64, so the ends are fully
 * round.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: 1,
    borderRadius: 64,
    overflow: 'hidden',
    justifyContent: 'center',
    ...shadows.blackShadowSmall,
  },
  info: { position: 'absolute', left: 20 },
  count: { flexDirection: 'row' },
  icon: { position: 'absolute' },
  text: { color: colors.neutralUtility.white },
  // Above a thousand dollars it would reach the icon.
  longPrice: { fontSize: 14 },
});
