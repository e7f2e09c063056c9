import { useEffect, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import * as monitoring from '#/platform/monitoring';
import type { PlaceDetails, PlacePrediction } from '#/platform/places';
import * as realUserMonitoring from '#/platform/realUserMonitoring';
import appStateSelectors from '#/state/appStateSelectors';
import {
  setIsDeviceLocationLoading,
  setIsUsingGpsCoords,
  setMapIsCenteredOnUser,
  setShowingMapAndUmlButton,
} from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { usePlaceSuggestions } from '../usePlaceSuggestions';

/** `detail` is absent when the customer submitted a typed postal code. */
export type PickPlace = (data: PlacePrediction, detail?: PlaceDetails) => void;

/** The state of the search bar: the typed text, the matching places and the chosen one. */
export function useCarryoutSearchBar(onSelectRow: PickPlace) {
  const dispatch = useCustomDispatch();
  const sessionToken = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const showingMap = useAppSelector(appStateSelectors.showingMapAndUmlButtonSelector);
  const [text, setText] = useState('');
  const [listVisible, setListVisible] = useState(false);
  const { predictions, status, suggest, fetchDetails, findPlace, forget } = usePlaceSuggestions({
    query: { components: 'country:us', types: 'locality|postal_code', sessionToken },
    minimumLength: 4,
    pause: 1000,
  });

  // The bar begins empty, whatever was typed into the former one.
  useEffect(() => void dispatch(setShowingMapAndUmlButton(true)), [dispatch]);

  const changeText = (changed: string) => {
    const isSearch = changed.length >= 2;
    setText(changed);
    setListVisible(isSearch);
    if (showingMap === isSearch) dispatch(setShowingMapAndUmlButton(!isSearch));
    // A customer who starts typing is no longer waiting for the phone's position.
    if (isSearch) dispatch(setIsDeviceLocationLoading(false));
    void suggest(changed);
  };

  const finish = (data: PlacePrediction, detail?: PlaceDetails) => {
    forget();
    setText(data.description);
    setListVisible(false);
    onSelectRow(data, detail);
    dispatch(setIsUsingGpsCoords(false));
    dispatch(setShowingMapAndUmlButton(true));
    dispatch(setMapIsCenteredOnUser(false));
  };

  const pick = async (data: PlacePrediction) => {
    const detail = await fetchDetails(data);
    if (!detail) return;
    const [place, details] = [JSON.stringify(data), JSON.stringify(detail)];
    monitoring.recordBreadcrumb('GooglePlacesAutoComplete_onPress', { data: place, detail: details });
    realUserMonitoring.recordSpan('GooglePlacesAutoComplete_onPress', {
      component: place,
      'workflow.name': details,
    });
    finish(data, detail);
  };

  /** Lets the customer submit a postal code without choosing a suggestion. */
  const submit = async () => {
    if (!/\d/.test(text)) return void (status === 'failed' && suggest(text));
    const place = await findPlace(text, (error) =>
      recordAppError({
        file: 'CarryoutSearchBar',
        location: 'CarryoutSearchBar#onSubmitEditing',
        message: error,
      }),
    );
    if (place) finish(place);
  };

  const clear = () => changeText('');

  return { text, listVisible, predictions, status, changeText, pick, submit, clear };
}
