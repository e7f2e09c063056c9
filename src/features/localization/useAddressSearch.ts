import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { reportCaught } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import type { PlaceDetails, PlacePrediction } from '#/platform/places';
import { randomUUID } from '#/platform/randomUUID';
import { setGooglePlace, setSessionToken } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import {
  getCustomerAddressFromGooglePlaceDetails,
  getGooglePlaceFromGooglePlaceDataAndDetails,
} from './placeAddress';
import { usePlaceSuggestions } from './usePlaceSuggestions';

type AddressSearchInput = {
  minimumLength: number;
  pause: number;
  sessionToken?: string;
  onPick?: (place: PlacePrediction) => void;
};

/** Searches for street addresses, and opens the address form with the chosen one. */
export function useAddressSearch({ minimumLength, pause, sessionToken, onPick }: AddressSearchInput) {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const [text, setText] = useState('');
  const { predictions, status, suggest, fetchDetails } = usePlaceSuggestions({
    query: { components: 'country:us', types: 'address', sessionToken },
    minimumLength,
    pause,
  });

  const changeText = (changed: string) => {
    setText(changed);
    void suggest(changed);
  };

  const openForm = (place: PlacePrediction, details?: PlaceDetails) => {
    // The customer may have left the screen before the details arrived.
    if (!navigation.isFocused()) return;
    onPick?.(place);
    dispatch(setGooglePlace({ googlePlace: getGooglePlaceFromGooglePlaceDataAndDetails(place, details) }));
    dispatch(setSessionToken(randomUUID()));
    openScreen(Navigators.LandingNavigator, ScreenNames.DeliveryAddressForm, {
      deliveryAddress: getCustomerAddressFromGooglePlaceDetails(place, details),
    });
  };

  const pick = async (place: PlacePrediction) => {
    const details = await fetchDetails(place, (error) => {
      reportCaught(error);
      // The customer can fill in the missing details.
      openForm(place);
    });
    if (details) openForm(place, details);
  };

  return {
    text,
    predictions,
    status,
    changeText,
    pick,
    /** Retries a failed search. */
    searchAgain: () => {
      if (status === 'failed') void suggest(text);
    },
  };
}

export type AddressSearch = ReturnType<typeof useAddressSearch>;
