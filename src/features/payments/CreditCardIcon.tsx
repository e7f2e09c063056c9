import { View } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import {
  CreditCardAmex,
  CreditCardDiscover,
  CreditCardMastercard,
  CreditCardVisa,
} from '#/ui/icons/cardBrands';
import { CreditCardName } from './creditCardNames';

type CreditCardIconProps = { name?: string; small?: boolean };

const { amexCardIconSmall, discoverCardIconSmall, masterCardIconSmall, visaCardIconSmall } =
  testIds.checkout.creditCard;

const marks = new Map<string | undefined, { Mark: typeof CreditCardVisa; testID: string }>([
  [CreditCardName.Amex, { Mark: CreditCardAmex, testID: amexCardIconSmall }],
  [CreditCardName.Discover, { Mark: CreditCardDiscover, testID: discoverCardIconSmall }],
  [CreditCardName.Mastercard, { Mark: CreditCardMastercard, testID: masterCardIconSmall }],
  [CreditCardName.Visa, { Mark: CreditCardVisa, testID: visaCardIconSmall }],
]);

/** The logo of a card's brand, by its display name. Empty for brands without a logo. */
export function CreditCardIcon({ name, small = false }: CreditCardIconProps) {
  const brand = marks.get(name);
  if (!brand) return <View />;
  return <brand.Mark testID={brand.testID} {...(small && { width: 30 })} />;
}
