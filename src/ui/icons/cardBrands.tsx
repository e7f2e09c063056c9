/*
 * Draws the marks of payment cards. Each mark hands its shapes and its design size to BrandFrame,
 * which gets a factor from useViewScale, keeps the canvas at the design size and scales the whole
 * with a transform. Shapes are therefore written in design units, whatever width the caller asks
 * for.
 */
import { type ReactNode, useId } from 'react';
import { View } from 'react-native';
import { Circle, Defs, Image, Path, Pattern, Rect } from 'react-native-svg';
import { Canvas } from './Canvas';
import { discoverCardPicture } from './discoverCardPicture';
import { amexCard, visaWordmark } from './paymentOutlines';
import { useViewScale } from './useViewScale';

type CardBrandProps = {
  /** Points that the mark is to show across; its design size when absent. */
  width?: number;
  testID?: string;
};

export function CreditCardAmex(props: CardBrandProps) {
  return (
    <BrandFrame designWidth={32} designHeight={20} {...props}>
      <Path d={amexCard} fillRule="evenodd" fill="#0071CE" />
    </BrandFrame>
  );
}

export function CreditCardDiscover(props: CardBrandProps) {
  // Each instance needs a pattern id of its own, since ids count for the whole page in a browser.
  // useId can return signs such as colons, which are taken out to keep the url(#...) reference
  // plain.
  const id = `discover${useId().replace(/\W/g, '')}`;
  return (
    <BrandFrame designWidth={33} designHeight={21} {...props}>
      <Defs>
        <Pattern id={id} width={1} height={1} patternContentUnits="objectBoundingBox">
          <Image
            href={discoverCardPicture}
            width={1800}
            height={1152}
            transform="matrix(0.00056 0 0 0.00087 0 -0.003)"
          />
        </Pattern>
      </Defs>
      <Rect width={33} height={21} fill={`url(#${id})`} />
    </BrandFrame>
  );
}

/**
 * The orange lens covers the overlap: its tips lie at x = 15.36, midway between the centres 9.49
 * and 21.23, and its arcs have the radius of the circles. Moving or resizing a circle means
 * working out the lens again.
 */
export function CreditCardMastercard(props: CardBrandProps) {
  return (
    <BrandFrame designWidth={31} designHeight={19} {...props}>
      <Circle cx={9.49} cy={9.49} r={9.49} fill="#EB001B" />
      <Circle cx={21.23} cy={9.49} r={9.49} fill="#F79E1B" />
      <Path d="M15.36 2.03a9.49 9.49 0 0 1 0 14.92 9.49 9.49 0 0 1 0-14.92Z" fill="#FF5F00" />
      <Circle cx={30.1} cy={16.6} r={0.42} stroke="#F79E1B" strokeWidth={0.16} />
      <Path
        d="M29.96 16.82v-.42h.2a.12.12 0 0 1 0 .24h-.2m.16 0 .14.18"
        stroke="#F79E1B"
        strokeWidth={0.09}
      />
    </BrandFrame>
  );
}

/** The wordmark is wider than its frame and hangs over at the right. */
export function CreditCardVisa(props: CardBrandProps) {
  // The scale is counted from 40, not from the frame of 32: a width of 30 gives 0.75.
  return (
    <BrandFrame designWidth={40} designHeight={13} frameWidth={32} {...props}>
      <Path d={visaWordmark} fill="#1434CB" />
    </BrandFrame>
  );
}

type BrandFrameProps = CardBrandProps & {
  designWidth: number;
  designHeight: number;
  /**
   * Room taken in the layout where it differs from designWidth; the canvas keeps designWidth.
   */
  frameWidth?: number;
  children: ReactNode;
};

/** Scales by a transform, so that the mark's room in the layout stays the same at every width. */
function BrandFrame({
  designWidth,
  designHeight,
  frameWidth = designWidth,
  width,
  testID,
  children,
}: BrandFrameProps) {
  const { viewWidth, viewHeight, finalScale } = useViewScale(designWidth, designHeight, width);
  // React Native scales around the centre and leaves the layout alone: a mark of 32 shown at 64
  // keeps its room of 32 and hangs over by 16 at each side.
  return (
    <View
      testID={testID}
      style={{ width: frameWidth, height: viewHeight, transform: [{ scale: finalScale }] }}
    >
      <Canvas width={viewWidth} height={viewHeight} viewBox={`0 0 ${viewWidth} ${viewHeight}`}>
        {children}
      </Canvas>
    </View>
  );
}
