import { type Ref, useRef, useState } from 'react';
import { Pressable, type ScrollView, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { AnywhereScrollView } from '#/platform/bottomSheet';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Search } from '#/ui/icons/controlGlyphs';
import { Location } from '#/ui/icons/placeMarks';
import { noFocusFrame } from '#/ui/noFocusFrame';
import { useKeyboard } from '#/ui/useKeyboard';
import { PlaceSuggestions } from '../PlaceSuggestions';
import { type PickPlace, useCarryoutSearchBar } from './useCarryoutSearchBar';

type CarryoutSearchBarProps = {
  placeholder: string;
  onUseMyLocationPress: () => void;
  onSelectRow: PickPlace;
  onFocus: () => void;
  /** The field's height, without the suggestions. */
  onHeight?: (height: number) => void;
  inputRef: Ref<TextInput>;
};

/** The field for typing a city or postal code, with the matching places below. */
export function CarryoutSearchBar({
  placeholder,
  onUseMyLocationPress,
  onSelectRow,
  onFocus,
  onHeight,
  inputRef,
}: CarryoutSearchBarProps) {
  const { height: windowHeight } = useWindowDimensions();
  const [isFocused, setIsFocused] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const scrollToTop = () => scroll.current?.scrollTo({ y: 0, animated: true });
  const { isKeyboardVisible } = useKeyboard({ onHide: scrollToTop });
  const { text, listVisible, predictions, status, changeText, pick, submit, clear } =
    useCarryoutSearchBar(onSelectRow);

  return (
    <AnywhereScrollView
      ref={scroll}
      style={styles.scroll}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      accessibilityLabel={labels.localizationSheet.carryoutSearchInput}
      accessibilityHint={hints.localizationSheet.carryoutSearchInput}
    >
      <View
        testID={testIds.carryoutUI.searchBar}
        style={[styles.field, isFocused && styles.focusedField]}
        onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
      >
        <Search />
        <TextInput
          ref={inputRef}
          testID={testIds.carryoutUI.autoCompleteTextInput}
          value={text}
          onChangeText={(changed) => {
            changeText(changed);
            scrollToTop();
          }}
          onSubmitEditing={() => void submit()}
          onFocus={() => {
            setIsFocused(true);
            onFocus();
          }}
          onBlur={() => setIsFocused(false)}
          placeholder={placeholder}
          placeholderTextColor={colors.neutral.black700}
          returnKeyType="search"
          autoCorrect={false}
          selectTextOnFocus
          style={styles.input}
        />
        <UseMyLocation
          onPress={() => {
            clear();
            onUseMyLocationPress();
          }}
        />
      </View>
      {listVisible && (
        <View style={{ marginBottom: isKeyboardVisible ? 0.6 * windowHeight : 0 }}>
          <PlaceSuggestions
            predictions={predictions}
            status={status}
            typed={text}
            onPick={(place) => void pick(place)}
            testID={testIds.localizationSheet.carryoutSearchResult}
            hintOf={() => hints.localizationSheet.storeSearchResults}
            texts={texts}
            rowStyle={styles.suggestion}
          />
        </View>
      )}
    </AnywhereScrollView>
  );
}

function UseMyLocation({ onPress }: { onPress: () => void }) {
  const isUsingGpsCoords = useAppSelector(appStateSelectors.isUsingGpsCoordsSelector);
  const mapIsCenteredOnUser = useAppSelector(appStateSelectors.mapIsCenteredOnUserSelector);
  const isLoading = useAppSelector(appStateSelectors.isDeviceLocationLoadingSelector);
  return (
    <Pressable
      accessibilityRole="button"
      testID={testIds.localizationSheet.autoLocalizeButton}
      accessibilityLabel={labels.localizationSheet.autoLocalizeButton}
      accessibilityHint={hints.localizationSheet.autoLocalizeButton}
      aria-busy={isLoading}
      disabled={isLoading}
      onPress={onPress}
      hitSlop={spacing.spaceTwo}
      style={({ pressed }) => [styles.location, pressed && styles.pressed]}
    >
      {isLoading ? (
        <CustomSpinner />
      ) : (
        <Location isFilled={Boolean(isUsingGpsCoords && mapIsCenteredOnUser)} />
      )}
    </Pressable>
  );
}

const texts = {
  idle: 'Keep typing: a city and state, or a ZIP code.',
  none: 'We can’t find that place. Try a city and state, or a ZIP code.',
  failed: 'We can’t look up places right now. Check your connection and try again.',
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    marginHorizontal: spacing.spaceFive,
    paddingLeft: spacing.spaceFour,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.neutral.black300,
    backgroundColor: colors.neutralUtility.white,
  },
  focusedField: { borderColor: colors.neutral.black900 },
  input: {
    flex: 1,
    // A browser's field is otherwise as wide as twenty letters.
    minWidth: 0,
    height: '100%',
    paddingHorizontal: spacing.spaceThree,
    fontFamily: 'OpenSans-Regular',
    fontSize: 16,
    color: colors.neutral.black900,
    ...noFocusFrame,
  },
  location: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderRadius: 24 },
  pressed: { opacity: 0.5 },
  // In line with what is typed.
  suggestion: { paddingLeft: spacing.spaceEight },
});
