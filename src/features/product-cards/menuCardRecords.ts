import type { PictureSource } from '#/ui/ImageWithFallback';
import type { CardVariant, MenuHubProduct } from './menuHubRecords';

/** Overrides for parts of a card. */
export type MenuCardOverride = {
  /** The title of the "Get Started" button. */
  ctaCopy?: string;
  /** Medium cards only. */
  imageSource?: PictureSource;
  imageURL?: string;
  /** Cents. */
  upcharge?: number;
};

/** What a card shows about its product. */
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

/** A card's actions and pictures. */
type CardControls = {
  prefferedImage: string;
  fallbackImage: string;
  quantity: number;
  handleIncrement: () => void;
  handleDecrement: () => void;
  handlePress: () => void;
};

/** The props of a card's layout, which is the same for all kinds of product records. */
export type CardLayoutProps<Variant extends CardVariant = CardVariant> = {
  testID: string;
  product: CardProduct;
  variant: Variant;
  /** The action of the card's last press is still running. */
  loading?: boolean;
  override?: MenuCardOverride;
  card: CardControls;
};

export type MenuCardLeanProps = {
  /** Also begins the test id of the "Get Started" button. */
  testID: string;
  product: MenuHubProduct;
  variant: CardVariant;
  /** The caller is still processing the card's last press. */
  loading?: boolean;
  override?: MenuCardOverride;
  onPress?: (pressed: { product: MenuHubProduct }) => void;
};
