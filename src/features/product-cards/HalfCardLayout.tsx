/*
 * Lays out a product card as a row of picture and texts, with an optional row of controls below.
 * The variant looks up which parts appear, while the picture addresses, the quantity and the
 * handlers arrive in `card`, so the layout itself keeps no state. Depending on the variant,
 * `card.handlePress` is reached by pressing the whole card or one of the buttons in it. Being out
 * of stock overrules the variant: the card can't be pressed, the controls disappear and the "Get
 * Started" button is disabled.
 */
import { StyleSheet, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { plainText, spokenText } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { ImageWithFallback } from '#/ui/ImageWithFallback';
import { showInfoSheet } from '#/ui/infoSheetRef';
import { OutOfStockMsg } from '#/ui/OutOfStockMsg';
import { QuantityPicker } from '#/ui/QuantityPicker';
import { Typography } from '#/ui/Typography';
import { UpchargeView } from '#/ui/UpchargeView';
import { useIsNarrow } from '#/ui/useIsNarrow';
import type { CardLayoutProps } from './menuCardRecords';
import type { HalfCardVariants } from './menuHubRecords';
import { CardBase } from './parts/CardBase';
import { Description, Nutrition } from './parts/cardTexts';
import { GetStartedButton } from './parts/GetStartedButton';
import { halfCardElements } from './parts/halfCardElements';
import { InfoIconButton } from './parts/InfoIconButton';
import { NewBadgeIndicator } from './parts/NewBadgeIndicator';
import { NumericTag } from './parts/NumericTag';

const ids = testIds.menu.menuCards;

/** A card with the product's picture on the left. */
export function HalfCardLayout({
  testID,
  product,
  variant,
  loading,
  override,
  card,
}: CardLayoutProps<HalfCardVariants>) {
  // The empty default lets `ProductInfo` call `trim` on the description of a product that has
  // none.
  const { name, description = '', outOfStock, price, nutritionCopy } = product;
  // Besides flags, the entry has `controls`: 'cart' gives a quantity picker with an add button,
  // any other truthy value gives a single button for deals, and a falsy one gives no row at all.
  const elements = halfCardElements[variant];
  const isNarrow = useIsNarrow();
  // This also decides what screen readers focus on. When the card is not a button, the summary
  // becomes the accessible element instead, which is also the case for a pressable variant that is
  // out of stock.
  const isButton = elements.isButton && !outOfStock;
  // May be a falsy flag, an empty string or the text. The `Boolean(text)` check below covers all
  // three, and keeps an empty string from becoming a direct child of a `View`, where React Native
  // doesn't allow text.
  const text = elements.description && plainText(description);
  // Given to both the card and the summary, since which of them is the accessible element depends
  // on `isButton`.
  const hint = `${outOfStock ? hints.menu.outOfStockItem : ''} ${spokenText(description)}`;

  // The picture rounds only the corners that lie on the card's edge. The stock message takes over
  // the top, so the upper left corner is then square, and a row of controls takes over the bottom,
  // so the lower left corner is round only without that row. The upcharge is hidden when it is
  // missing or 0, so its `?? 0` only satisfies the type. The quantity picker changes
  // `card.quantity` through the card's handlers, and the add button next to it calls
  // `card.handlePress` without arguments of its own.
  return (
    <CardBase testID={testID} onPress={isButton ? card.handlePress : undefined} accessibilityHint={hint}>
      {outOfStock && <OutOfStockMsg centerMsg={false} borderRadii={roundedTop} testID={ids.outOfStockMsg} />}
      <View style={styles.upperPart}>
        <View style={[styles.picture, outOfStock && styles.faded]}>
          <ImageWithFallback
            preferredImage={{ uri: card.prefferedImage }}
            fallbackImage={{ uri: card.fallbackImage }}
            renderContext="HalfCard"
            style={[
              StyleSheet.absoluteFill,
              !outOfStock && styles.roundedTopLeft,
              (!elements.controls || outOfStock) && styles.roundedBottomLeft,
            ]}
          />
        </View>
        <View style={styles.texts}>
          {/* The buttons lie outside this element, because screen readers treat it as one. */}
          <View style={styles.summary} accessible={!isButton} accessibilityHint={hint}>
            <View style={elements.info && styles.besideInfo}>
              {product.shouldShowNewBadge && !outOfStock && <NewBadgeIndicator />}
              <Typography.LargeParagraphSemiBold numberOfLines={isNarrow ? 3 : 2} testID={ids.menuCardTitle}>
                {plainText(name)}
              </Typography.LargeParagraphSemiBold>
            </View>
            {Boolean(text) && (
              <Description numberOfLines={2} testID={ids.menuCardDescription}>
                {text}
              </Description>
            )}
            {elements.nutrition && (
              <View>
                {nutritionCopy.map((line, index) => (
                  <Nutrition key={index} testID={ids.menuCardNutrition}>
                    {line}
                  </Nutrition>
                ))}
              </View>
            )}
            {elements.price && <NumericTag price={price} />}
            {elements.upcharge && Boolean(override?.upcharge) && (
              <View style={styles.upcharge}>
                <UpchargeView upchargePrice={override?.upcharge ?? 0} />
              </View>
            )}
          </View>
          {elements.getStarted && (
            <GetStartedButton
              cardId={testID}
              title={override?.ctaCopy}
              disabled={outOfStock}
              loading={loading}
              onPress={card.handlePress}
            />
          )}
          {elements.info && (
            <View style={styles.info}>
              <ProductInfo name={name} description={description} />
            </View>
          )}
        </View>
      </View>
      {elements.controls && !outOfStock && (
        <View style={styles.controls}>
          {elements.controls === 'cart' ? (
            <>
              <QuantityPicker
                width={112}
                value={card.quantity}
                incrementQuantity={card.handleIncrement}
                decrementQuantity={card.handleDecrement}
              />
              <Button
                smallHeight
                buttonType={ButtonType.Secondary}
                title={appCopy.cartButton.addToCart}
                loading={loading}
                onPress={card.handlePress}
                containerStyle={styles.addToCart}
                testID={ids.addToCartBtn(product.id)}
                accessibilityLabel={appCopy.cartButton.addToCart}
                accessibilityHint={hints.menu.addToCartBtn(name)}
              />
            </>
          ) : (
            <Button
              smallHeight
              buttonType={ButtonType.Secondary}
              title={appCopy.cartButton.addToDeal}
              loading={loading}
              onPress={card.handlePress}
              containerStyle={styles.wide}
              testID={testIds.dealProductScreen.dealItemSelectionPressableCTA(product.id)}
            />
          )}
        </View>
      )}
    </CardBase>
  );
}

/**
 * Opens a sheet with the full description. As a component of its own, it reads the feature flag
 * only on cards whose variant has `info`.
 */
function ProductInfo({ name, description }: { name: string; description: string }) {
  const [{ enabled }] = useDecisionWithVersion(featureFlags.infoSheet);
  // A name or description of nothing but spaces counts as empty, so the icon never opens a sheet
  // that lacks either.
  if (!enabled || !name.trim() || !description.trim()) return null;
  return (
    <InfoIconButton
      onPress={() => showInfoSheet({ title: name, description })}
      accessibilityLabel={labels.cardComponents.productInfo}
      accessibilityHint={hints.cardComponents.productInfo}
    />
  );
}

/**
 * The radius has to equal the 8 of `roundedTopLeft`, since the stock message takes the picture's
 * place at the top of the card.
 */
const roundedTop = { top: 8, bottom: 0 };

/**
 * The image fills `picture` absolutely and adds no height, so the texts set the height of the row,
 * from 128 upwards, and the picture stretches along. `info` is positioned absolutely too, which is
 * why `besideInfo` pads the title to keep it from running under the icon. `addToCart` may shrink
 * beside the picker, which is 112 wide, while `wide` lets the lone deal button fill its row.
 */
const styles = StyleSheet.create({
  upperPart: { flexDirection: 'row', minHeight: 128 },
  picture: { width: '30%' },
  faded: { opacity: 0.5 },
  roundedTopLeft: { borderTopLeftRadius: 8 },
  roundedBottomLeft: { borderBottomLeftRadius: 8 },
  texts: { flex: 1, padding: spacing.spaceFour, gap: spacing.spaceTwo },
  summary: { gap: spacing.spaceTwo },
  besideInfo: { paddingRight: spacing.spaceFive },
  info: { position: 'absolute', top: spacing.spaceFour, right: spacing.spaceFour },
  upcharge: { alignSelf: 'flex-start' },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.spaceTwo,
    padding: spacing.spaceThree,
    borderTopWidth: 1,
    borderTopColor: colors.neutral.black200,
  },
  addToCart: { flexShrink: 1 },
  wide: { flex: 1 },
});
