import type { PictureSource } from '#/ui/ImageWithFallback';
import type { CardVariant, MenuHubProduct } from './menuHubRecords';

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

/** What a card shows of its product. */
export type CardProduct = {
  id: string;
  name: string;
  description?: string;
  outOfStock?: boolean;
  /** Cents. */
  price: number;
  /** A line each. */
  nutritionCopy: string[];
  shouldShowNewBadge: boolean;
};

/** What a card does, and where its pictures are. */
type CardControls = {
  prefferedImage: string;
  fallbackImage: string;
  quantity: number;
  handleIncrement: () => void;
  handleDecrement: () => void;
  handlePress: () => void;
};

/** One drawing serves the cards of every kind of product record. */
export type CardLayoutProps = {
  testID: string;
  product: CardProduct;
  variant: CardVariant;
  /** The card's last press is still at work. */
  loading?: boolean;
  override?: MenuCardOverride;
  card: CardControls;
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
