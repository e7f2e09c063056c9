/*
 * Stacks a picture, an optional stock message and the texts into a card. A table in here decides
 * by variant which texts and buttons appear, and also whether the card itself takes presses, so
 * the two can't contradict each other. Picture addresses and the press handler come from `card`,
 * while `override` can replace the picture, the button's title and the price.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { ImageWithFallback } from '#/ui/ImageWithFallback';
import { OutOfStockMsg } from '#/ui/OutOfStockMsg';
import { Typography } from '#/ui/Typography';
import { UpchargeView } from '#/ui/UpchargeView';
import type { CardLayoutProps } from './menuCardRecords';
import { MediumCardVariants } from './menuHubRecords';
import { CardBase } from './parts/CardBase';
import { Description } from './parts/cardTexts';
import { GetStartedButton } from './parts/GetStartedButton';
import { NewBadgeIndicator } from './parts/NewBadgeIndicator';
import { NumericTag } from './parts/NumericTag';

/**
 * A part that is left out is not drawn, so an empty object leaves the picture, the title and any
 * badge or stock message.
 */
type Elements = { price?: true; description?: true; getStarted?: true };

/** What a medium card shows, by variant. A card without a button can be pressed itself. */
const elementsByVariant: Readonly<Record<MediumCardVariants, Elements>> = {
  [MediumCardVariants.MenuLarge]: { price: true, description: true, getStarted: true },
  [MediumCardVariants.MenuVarientOne]: { price: true, description: true, getStarted: true },
  [MediumCardVariants.MenuVarientTwo]: { description: true, getStarted: true },
  [MediumCardVariants.MenuVarientThree]: { description: true },
  [MediumCardVariants.MenuVarientFour]: {},
};

const ids = testIds.menu.menuCards;

/** A card with the product's picture on top. */
export function MediumCardLayout({
  testID,
  product,
  variant,
  loading,
  override,
  card,
}: CardLayoutProps<MediumCardVariants>) {
  // The description may be missing or empty here, and is then skipped below even if the variant
  // asks for it.
  const { name, description, outOfStock, price } = product;
  const elements = elementsByVariant[variant];

  // Only one thing handles a press: the button if the variant has one, otherwise the card, and out
  // of stock neither does. An upcharge takes the place of the price, but only in variants that
  // show a price. With an upcharge of 150 the `UpchargeView` appears, while 0 or none falls back
  // to the `NumericTag`. A picture from `override` goes before the card's preferred one, and the
  // fallback stays the same.
  return (
    <CardBase testID={testID} onPress={elements.getStarted || outOfStock ? undefined : card.handlePress}>
      <View
        style={[
          styles.picture,
          variant === MediumCardVariants.MenuLarge && styles.largePicture,
          outOfStock && styles.faded,
        ]}
      >
        <ImageWithFallback
          preferredImage={override?.imageSource ?? { uri: card.prefferedImage }}
          fallbackImage={{ uri: card.fallbackImage }}
          renderContext={elements.getStarted ? 'MediumCardWithButton' : 'MediumCard'}
          style={[StyleSheet.absoluteFill, styles.roundedTop]}
        />
      </View>
      {outOfStock && <OutOfStockMsg centerMsg={false} borderRadii={square} testID={ids.outOfStockMsg} />}
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <View style={styles.title}>
            {product.shouldShowNewBadge && !outOfStock && <NewBadgeIndicator />}
            <Typography.MediumCartTitle numberOfLines={4} testID={ids.menuCardTitle}>
              {name}
            </Typography.MediumCartTitle>
          </View>
          {elements.price &&
            (override?.upcharge ? (
              <UpchargeView upchargePrice={override.upcharge} />
            ) : (
              <NumericTag price={price} />
            ))}
        </View>
        {elements.description && Boolean(description) && (
          <Description testID={ids.menuCardDescription}>{description}</Description>
        )}
        {elements.getStarted && (
          <View style={styles.button}>
            <GetStartedButton
              cardId={testID}
              title={override?.ctaCopy}
              disabled={outOfStock}
              loading={loading}
              onPress={card.handlePress}
            />
          </View>
        )}
      </View>
    </CardBase>
  );
}

/**
 * The message lies between the picture and the texts, away from the card's corners, so it has no
 * rounding.
 */
const square = { top: 0, bottom: 0 };

/**
 * `largePicture` only works because it comes after `picture` in the style array, where its height
 * of 190 replaces 129. The image fills that box absolutely, so the box needs a fixed height.
 */
const styles = StyleSheet.create({
  picture: { height: 129 },
  largePicture: { height: 190 },
  faded: { opacity: 0.5 },
  roundedTop: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { padding: spacing.spaceFour, gap: spacing.spaceOne },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.spaceThree },
  title: { flex: 1 },
  button: { marginTop: spacing.spaceThree },
});
