import type { CardVariant, MenuHubProduct } from '#/features/menu/hub/menuHubRecords';
import type { PictureSource } from '#/ui/ImageWithFallback';

/** What a caller puts in place of a card's own. */
export type MenuCardOverride = {
  /** The title of the "Get Started" button. */
  ctaCopy?: string;
  /** Medium cards only. */
  imageSource?: PictureSource;
  imageURL?: string;
  /** Cents. */
  upcharge?: number;
};

export type MenuCardLeanProps = {
  /** Also begins the test id of the "Get Started" button. */
  testID: string;
  product: MenuHubProduct;
  variant: CardVariant;
  /** The caller is busy with the card's last press. */
  loading?: boolean;
  override?: MenuCardOverride;
  onPress?: (pressed: { product: MenuHubProduct }) => void;
};
