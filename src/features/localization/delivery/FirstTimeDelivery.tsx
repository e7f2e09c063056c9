import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { spacing } from '#/foundation/look/spacing';
import { useQueryRetries } from '#/navigation/useRetries';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { ReloadLink } from '#/ui/ReloadLink';
import { Typography } from '#/ui/Typography';
import { AddressField } from '../AddressField';
import { AddressSuggestions } from '../AddressSuggestions';
import { useAddressSearch } from '../useAddressSearch';

type FirstTimeDeliveryProps = {
  /** Gets the height without the suggestions. */
  onLayoutHeight: (height: number) => void;
  maximizeSheet: () => void;
  /** Gets whether the field holds a text. */
  onTyping: (isTyping: boolean) => void;
  /** The sheet is fully open. */
  isMaximized: boolean;
};

/** The address search for customers without saved addresses, or whose saved addresses didn't load. */
export function FirstTimeDelivery({
  onLayoutHeight,
  maximizeSheet,
  onTyping,
  isMaximized,
}: FirstTimeDeliveryProps) {
  const { logSearch } = useAnalytics();
  const field = useRef<TextInput>(null);
  const query = useGetCustomerInfo();
  useQueryRetries(query);
  // Remains while the addresses are being requested again.
  const hasFailed = query.error !== undefined;
  const sessionToken = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const search = useAddressSearch({
    minimumLength: 4,
    pause: 800,
    sessionToken,
    onPick: ({ description }) => logSearch({ search_term: description }),
  });

  const changeText = (text: string) => {
    onTyping(text !== '');
    search.changeText(text);
  };

  useEffect(() => {
    if (isMaximized) field.current?.focus();
  }, [isMaximized]);

  return (
    <View style={styles.panel}>
      <View
        style={styles.head}
        onLayout={({ nativeEvent: { layout } }) => {
          if (layout.height > 0) onLayoutHeight(layout.height);
        }}
      >
        <View style={styles.heading}>
          <Typography.SmallParagraph>
            {hasFailed ? 'Saved addresses didn’t load.' : 'Get started with a new address.'}
          </Typography.SmallParagraph>
          {hasFailed && (
            <View style={styles.reload}>
              <ReloadLink onPress={() => void query.refetch()} />
            </View>
          )}
        </View>
        <AddressField ref={field} search={{ ...search, changeText }} onFocus={maximizeSheet} />
      </View>
      <AddressSuggestions search={search} keyboardRoom={0.6} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  head: { paddingBottom: spacing.spaceThree, paddingHorizontal: spacing.spaceFive },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.spaceFour,
  },
  // Takes no height of its own, so that no suggestion moves under the customer's finger when it goes.
  reload: { marginVertical: -spacing.spaceFour },
});
