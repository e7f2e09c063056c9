/*
 * Shows the parts that display something instead of taking input: notices, pictures with their
 * fallback, gradients, shadows, a loader, disclaimers and an empty list. Nearly everything is
 * static. The exceptions are CopyIDWrapper, which is to be pressed long, and LoaderButton, which
 * keeps its own state to show the loader for a moment. A ToastHost with the app's toast
 * configuration is mounted after the specimens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { ToastHost } from '#/platform/toast';
import type { GallerySection } from './GallerySection';
import { Button } from '../Button';
import { ButtonType } from '../ButtonType';
import { CalorieDisclaimer } from '../CalorieDisclaimer';
import { CopyIDWrapper } from '../CopyIDWrapper';
import { CupGradient } from '../CupGradient';
import { CustomToastConfig } from '../CustomToastConfig';
import { FullScreenLoader } from '../FullScreenLoader';
import { ImageWithFallback, placeholderHash } from '../ImageWithFallback';
import { InsetShadow } from '../InsetShadow';
import { ListEmptyPizzaBox } from '../ListEmptyPizzaBox';
import { OutOfStockMsg } from '../OutOfStockMsg';
import { ProductAvailabilityDisclaimer } from '../ProductAvailabilityDisclaimer';
import { Typography } from '../Typography';
import { Specimen } from './Specimen';

export const displaySection: GallerySection = {
  name: 'Display',
  // The first group of pictures points to a path on the page's own origin that is meant to have no
  // picture, so each renderContext shows what it falls back to. It reads location, so it needs a
  // browser. HalfCard gets the square style of 160 by 160 and the others the wide one. In the
  // example with a picture, the ?? 0 covers a placeholderHash without an entry for HalfCard.
  // CupGradient sits in a box of 160, which gives it a definite height to fill.
  Specimens: () => (
    <>
      <Specimen name="CopyIDWrapper: press it long">
        <CopyIDWrapper itemID="B29374">
          <Typography.SmallParagraph>Garlic Knots</Typography.SmallParagraph>
        </CopyIDWrapper>
      </Specimen>
      <Specimen name="OutOfStockMsg: centred, without an icon, across a card, with a long text">
        <OutOfStockMsg />
        <OutOfStockMsg alertIcon={false} />
        <OutOfStockMsg centerMsg={false} borderRadii={{ top: 8, bottom: 0 }} />
        <OutOfStockMsg message="This pizza can't be made today: its sauce, its cheese and two toppings are sold out" />
      </Specimen>
      {['LargeCard', 'HalfCard', 'MediumCard', 'Marquee'].map((renderContext) => (
        <Specimen key={renderContext} name={`ImageWithFallback that finds no picture: ${renderContext}`}>
          <ImageWithFallback
            preferredImage={{ uri: `${location.origin}/no-such-picture.png` }}
            renderContext={renderContext}
            style={renderContext === 'HalfCard' ? styles.halfPicture : styles.picture}
          />
        </Specimen>
      ))}
      <Specimen name="ImageWithFallback with a picture">
        <ImageWithFallback preferredImage={placeholderHash.HalfCard ?? 0} style={styles.halfPicture} />
      </Specimen>
      <Specimen name="CupGradient">
        <View style={{ height: 160 }}>
          <CupGradient>
            <Typography.HeaderTwo style={styles.onRed}>Fresh from the oven</Typography.HeaderTwo>
          </CupGradient>
        </View>
      </Specimen>
      <Specimen name="InsetShadow: round, with corners of 16, with a hair line">
        <InsetShadow padding={8}>
          <Typography.SmallParagraph style={styles.centred}>Carryout</Typography.SmallParagraph>
        </InsetShadow>
        <InsetShadow padding={16} radius={16}>
          <Typography.SmallParagraph style={styles.centred}>Delivery</Typography.SmallParagraph>
        </InsetShadow>
        <InsetShadow padding={16} radius={16} hairLine>
          <Typography.SmallParagraph style={styles.centred}>Delivery</Typography.SmallParagraph>
        </InsetShadow>
      </Specimen>
      <Specimen name="FullScreenLoader">
        <LoaderButton />
      </Specimen>
      <Specimen name="The disclaimers, as under the lineup">
        <View style={styles.fullWidth}>
          <ProductAvailabilityDisclaimer />
          <CalorieDisclaimer marginTop={0} />
        </View>
      </Specimen>
      <Specimen name="ListEmptyPizzaBox">
        <ListEmptyPizzaBox
          title="No saved payment methods"
          message="Cards that you save at checkout will show here."
        />
      </Specimen>
      <ToastHost config={CustomToastConfig} />
    </>
  ),
};

/**
 * Holds the visibility of one FullScreenLoader, which stays mounted and is switched through
 * isVisible. It is a component of its own because the state needs a hook, and so that showing the
 * loader renders only this part again.
 */
function LoaderButton() {
  const [isVisible, setIsVisible] = useState(false);
  const showForAWhile = () => {
    setIsVisible(true);
    // Nothing else here hides the loader, so without this timer it would stay up until the section
    // is left.
    setTimeout(() => setIsVisible(false), 2000);
  };
  return (
    <>
      <Button title="Show for Two Seconds" buttonType={ButtonType.Secondary} onPress={showForAWhile} />
      <FullScreenLoader isVisible={isVisible} />
    </>
  );
}

/**
 * The margin of -24 in fullWidth cancels the side padding of Specimen: in a specimen 400 wide, the
 * children get 352, and the negative margins on both sides bring that back to 400. The white of
 * onRed is for text laid over CupGradient.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: 128, borderRadius: 12, backgroundColor: colors.neutral.black100 },
  halfPicture: { width: 160, height: 160, borderRadius: 12 },
  onRed: { color: colors.neutralUtility.white },
  centred: { textAlign: 'center' },
  fullWidth: { marginHorizontal: -24 },
});
