import type { Ref } from 'react';
import {
  findNodeHandle,
  NativeEventEmitter,
  type NativeModule,
  NativeModules,
  requireNativeComponent,
  View,
  type ViewProps,
} from 'react-native';
import { quietly } from '#/platform/quietly';

type OfferRequest = {
  /** The name of a layout in the offer service. */
  viewName: string;
  attributes: Record<string, string>;
  /** The view to fill, and its name in that layout. */
  placeholder: string;
  view: OfferViewHandle;
};

export type OfferViewHandle = View;
export type OfferViewProps = ViewProps & { ref?: Ref<OfferViewHandle>; placeholderName: string };

/** The offer service's native module isn't part of this repository. Builds without it show no offers. */
type OfferModule = NativeModule & {
  initialize(tagId: string, appVersion: string): void;
  execute(
    viewName: string,
    attributes: Record<string, string>,
    placeholders: Record<string, number | null>,
    configuration: { colorMode: 'light' },
  ): void;
};

const offers: OfferModule | undefined = NativeModules.Rokt;

const NativeOfferView = offers && requireNativeComponent<{ placeholderName: string }>('RoktEmbeddedView');

/** The view that an offer is shown in. */
export const OfferView = ({ placeholderName, ...props }: OfferViewProps) => (
  <View {...props}>{NativeOfferView && <NativeOfferView placeholderName={placeholderName} />}</View>
);

export function startOffers(tagId: string, appVersion: string): void {
  void quietly(() => offers?.initialize(tagId, appVersion));
}

export function requestOffer({ viewName, attributes, placeholder, view }: OfferRequest): void {
  void quietly(() =>
    offers?.execute(viewName, attributes, { [placeholder]: findNodeHandle(view) }, { colorMode: 'light' }),
  );
}

/** Reports what happens to a request: "PlacementInteractive", "PlacementFailure" and others. */
export function onOfferEvent(listener: (event: string) => void): () => void {
  if (!offers) return () => {};
  const subscription = new NativeEventEmitter(offers).addListener('RoktEvents', ({ event }) =>
    listener(event),
  );
  return () => subscription.remove();
}
