import { View } from 'react-native';
import { hears, recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/offers';

const told = recorder<typeof phone>('offers');

export const OfferView = ({ placeholderName, ...props }: phone.OfferViewProps) => (
  <View {...props} aria-label={placeholderName} />
);
export const startOffers = told('startOffers');
export const requestOffer = told('requestOffer');
export const onOfferEvent = hears<string>('offers.event');
