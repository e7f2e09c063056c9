import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import type { BrazeClassicContentCard } from '#/features/marketing/brazeContentCard';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Typography } from '#/ui/Typography';
import { MarqueeLoader } from './MarqueeLoader';
import { useFeaturedProduct } from './useFeaturedProduct';
import { useOpenFeaturedCard } from './useOpenFeaturedCard';

type FeaturedMarqueeCardProps = {
  featureCard: BrazeClassicContentCard;
  logContentCardImpression: (cardId: string) => void;
  logContentCardPressed: (cardId: string) => void;
};

/** How much the box overlaps the picture. */
const overlap = 136;
const pictureHeight = 392;

/** The marketing service's card at the top of the menu. Only shown once its product has been found. */
export function FeaturedMarqueeCard({
  featureCard,
  logContentCardImpression,
  logContentCardPressed,
}: FeaturedMarqueeCardProps) {
  const { id, title, cardDescription, image, url, extras } = featureCard;
  const isFocused = useIsFocused();
  const { status, kind, product } = useFeaturedProduct(url);
  const { isOpening, openCard } = useOpenFeaturedCard({ url, kind, isSoldOut: Boolean(product?.outOfStock) });
  const [height, setHeight] = useState(0);

  const logImpression = useEffectEvent(() => logContentCardImpression(id));
  useEffect(() => {
    if (isFocused) logImpression();
  }, [id, isFocused]);

  const { room, placeholder, content } = useReveal(status, height);

  return (
    <Animated.View style={[styles.marquee, room]}>
      <Animated.View style={[styles.placeholder, placeholder]} aria-hidden>
        <RemoteImage source={images.MarqueePlaceholder} contentFit="contain" style={styles.picture} />
        <View style={styles.skeleton}>
          <MarqueeLoader isLoading={status === 'loading'} />
        </View>
      </Animated.View>
      <Animated.View style={[content, { pointerEvents: status === 'shown' ? 'auto' : 'none' }]}>
        <View onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}>
          <RemoteImage
            source={{ uri: image ?? undefined }}
            placeholder={images.MarqueePlaceholder}
            contentFit="cover"
            style={styles.picture}
            testID={testIds.dealsMenu.marqueeImage}
          />
          <View style={styles.box}>
            {Boolean(extras.marquee_tag) && (
              <Typography.SmallParagraphBold>
                {extras.marquee_tag?.toUpperCase()}
              </Typography.SmallParagraphBold>
            )}
            <Typography.HeaderTwo>{title}</Typography.HeaderTwo>
            <Typography.SmallParagraph numberOfLines={3}>{cardDescription}</Typography.SmallParagraph>
            {Boolean(url) && (
              <Button
                smallHeight
                buttonType={ButtonType.Primary}
                title={extras.button_text ?? appCopy.menu.marqueeCard.button}
                loading={isOpening}
                onPress={() => void openCard().finally(() => logContentCardPressed(id))}
                accessibilityLabel={appCopy.menu.marqueeCard.button}
                accessibilityHint={hints.dealsMenu.marqueeButton}
                testID={testIds.dealsMenu.marqueeButton}
              />
            )}
          </View>
        </View>
      </Animated.View>
    </Animated.View>
  );
}

/** Fades out the placeholder, then fades in the card. Without a product, everything collapses. */
function useReveal(status: 'loading' | 'shown' | 'absent', height: number) {
  const room = useSharedValue(pictureHeight + 78);
  const placeholder = useSharedValue(1);
  const content = useSharedValue(0);
  const isRevealed = status === 'shown' && height > 0;
  useEffect(() => {
    if (status === 'loading' || (status === 'shown' && !isRevealed)) return;
    room.set(withTiming(isRevealed ? height : 0, { duration: 250 }));
    placeholder.set(withTiming(0, { duration: 250 }));
    content.set(isRevealed ? withDelay(250, withTiming(1, { duration: 500 })) : withTiming(0));
  }, [status, isRevealed, height, room, placeholder, content]);
  return {
    room: useAnimatedStyle(() => ({ height: room.get() })),
    placeholder: useAnimatedStyle(() => ({ opacity: placeholder.get() })),
    content: useAnimatedStyle(() => ({ opacity: content.get() })),
  };
}

const styles = StyleSheet.create({
  // As wide as the window, in a list that has margins.
  marquee: { marginHorizontal: -spacing.spaceFive, overflow: 'hidden' },
  placeholder: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.neutral.black100 },
  skeleton: { position: 'absolute', bottom: 0, height: 210, alignSelf: 'center' },
  picture: { width: '100%', height: pictureHeight },
  box: {
    marginTop: -overlap,
    marginHorizontal: spacing.spaceFive,
    marginBottom: spacing.spaceFour,
    padding: spacing.spaceFour,
    rowGap: spacing.spaceTwo,
    borderRadius: 8,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadowSmall,
  },
});
