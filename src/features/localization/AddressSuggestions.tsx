import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { hints } from '#/foundation/texts/hints';
import { testIds } from '#/foundation/texts/testIds';
import { AnywhereScrollView } from '#/platform/bottomSheet';
import { useKeyboard } from '#/ui/useKeyboard';
import { PlaceSuggestions } from './PlaceSuggestions';
import type { AddressSearch } from './useAddressSearch';

type AddressSuggestionsProps = {
  search: AddressSearch;
  /** Space below the list while the keyboard is open, as a share of the window's height. */
  keyboardRoom: number;
};

/** The street addresses that match the typed text. */
export function AddressSuggestions({ search, keyboardRoom }: AddressSuggestionsProps) {
  const { text, predictions, status, pick } = search;
  const { height } = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  const scrollToTop = () => scroll.current?.scrollTo({ y: 0, animated: true });
  const { isKeyboardVisible } = useKeyboard({ onHide: scrollToTop });
  useEffect(scrollToTop, [text]);

  if (!text) return null;
  return (
    <AnywhereScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      bounces={false}
      fsClass={FsClasses.mask}
      style={styles.list}
      contentContainerStyle={{ paddingBottom: isKeyboardVisible ? keyboardRoom * height : 0 }}
    >
      <PlaceSuggestions
        predictions={predictions}
        status={status}
        typed={text}
        onPick={(place) => void pick(place)}
        testID={testIds.localizationSheet.deliverySearchResult}
        hintOf={hints.localizationSheet.deliverySearchResult}
        texts={texts}
      />
    </AnywhereScrollView>
  );
}

const texts = {
  idle: 'Keep typing: the house number and the street.',
  none: 'We can’t find that address. Try the house number, the street and the city.',
  failed: 'We can’t look up addresses right now. Check your connection and try again.',
};

const styles = StyleSheet.create({ list: { flex: 1 } });
