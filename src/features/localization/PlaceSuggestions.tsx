import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { labels } from '#/foundation/texts/labels';
import type { PlacePrediction } from '#/platform/places';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';
import { GooglePlacesAutoCompleteListRow } from './GooglePlacesAutoCompleteListRow';
import type { Suggestions } from './usePlaceSuggestions';

type PlaceSuggestionsProps = Suggestions & {
  typed: string;
  onPick: (place: PlacePrediction) => void;
  /** Of every row. */
  testID: string;
  hintOf: (description: string) => string;
  /** Messages for when too little is typed, when nothing matches, and when the search fails. */
  texts: { idle: string; none: string; failed: string };
  rowStyle?: StyleProp<ViewStyle>;
};

/** The places that match the typed text, or the reason why there are none. */
export function PlaceSuggestions({
  predictions,
  status,
  typed,
  onPick,
  testID,
  hintOf,
  texts,
  rowStyle,
}: PlaceSuggestionsProps) {
  return (
    <>
      {predictions.map((place) => (
        <Pressable
          key={place.place_id}
          accessibilityRole="button"
          testID={testID}
          accessibilityLabel={`${labels.localizationSheet.deliverySearchResult} ${place.description}`}
          accessibilityHint={hintOf(place.description)}
          onPress={() => onPick(place)}
          style={({ pressed }) => [styles.row, rowStyle, pressed && styles.pressed]}
        >
          <GooglePlacesAutoCompleteListRow data={place} textSoFar={typed} />
        </Pressable>
      ))}
      {status === 'idle' && (
        // Delayed, so that it only appears when the customer stops typing.
        <Animated.View entering={FadeIn.delay(300)}>
          <Notice text={texts.idle} />
        </Animated.View>
      )}
      {status === 'loading' && <CustomSpinner style={styles.spinner} />}
      {status === 'found' && predictions.length === 0 && <Notice text={texts.none} />}
      {status === 'failed' && <Notice text={texts.failed} />}
    </>
  );
}

function Notice({ text }: { text: string }) {
  return <Typography.CardBodyText style={styles.notice}>{text}</Typography.CardBodyText>;
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: 'center',
    marginHorizontal: spacing.spaceFive,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.neutral.black300,
  },
  pressed: { opacity: 0.5 },
  spinner: { margin: spacing.spaceFive },
  notice: { marginVertical: spacing.spaceFive, marginHorizontal: spacing.spaceSeven, textAlign: 'center' },
});
