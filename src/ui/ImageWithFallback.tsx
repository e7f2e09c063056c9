import { useState } from 'react';
import { images } from '#/foundation/look/images';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage, type ImageSource, type RemoteImageProps } from '#/platform/remoteImage';

/** An address or a built-in picture. */
export type PictureSource = ImageSource | number;

/** The placeholder for each kind of card. Other cards use the marquee's. */
export const placeholderHash: Readonly<Record<string, number>> = {
  LargeCard: images.BannerPlaceholder,
  HalfCard: images.HalfCardPlaceholder,
  HalfCardWithPicker: images.HalfCardPlaceholder,
  MediumCard: images.BannerLeanPlaceholder,
  MediumCardVertical: images.HalfCardPlaceholder,
  MediumCardWithButton: images.BannerLeanPlaceholder,
};

type ImageWithFallbackProps = {
  preferredImage: PictureSource;
  /** Used when the preferred picture can't be loaded. */
  fallbackImage?: PictureSource;
  /** The kind of card. */
  renderContext?: string;
  style?: RemoteImageProps['style'];
};

/** A product's picture, with fallbacks so that its card is never empty. */
export function ImageWithFallback({
  preferredImage,
  fallbackImage,
  renderContext = '',
  style,
}: ImageWithFallbackProps) {
  const preferred = addressOf(preferredImage);
  const [replacement, setReplacement] = useState<{ of: string | undefined; by: PictureSource }>();
  const source = replacement && replacement.of === preferred ? replacement.by : preferredImage;
  const placeholder = placeholderHash[renderContext] ?? images.MarqueePlaceholder;

  const showNext = (error: string) => {
    const canFallBack = preferred !== undefined && addressOf(source) === preferred;
    if (canFallBack && fallbackImage !== undefined && addressOf(fallbackImage) !== preferred) {
      setReplacement({ of: preferred, by: fallbackImage });
      return;
    }
    recordAppError({ file: 'ImageWithFallback', location: 'onError', message: error });
    setReplacement({ of: preferred, by: placeholder });
  };

  return (
    <RemoteImage
      source={source}
      placeholder={placeholder}
      placeholderContentFit="cover"
      transition={300}
      onError={({ error }) => showNext(error)}
      style={style}
      testID={testIds.menu.menuCards.menuCardImage}
    />
  );
}

function addressOf(source: PictureSource) {
  return typeof source === 'object' ? source.uri : undefined;
}
