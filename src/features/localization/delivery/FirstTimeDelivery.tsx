import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { spacing } from '#/foundation/look/spacing';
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
  /** The sheet is fully open. */
  isMaximized: boolean;
};

/** The address search for customers without saved addresses, or whose saved addresses didn't load. */
export function FirstTimeDelivery({ onLayoutHeight, maximizeSheet, isMaximized }: FirstTimeDeliveryProps) {
  const { logSearch } = useAnalytics();
  const field = useRef<TextInput>(null);
  const { isError, refetch } = useGetCustomerInfo();
  const sessionToken = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const search = useAddressSearch({
    minimumLength: 4,
    pause: 800,
    sessionToken,
    onPick: ({ description }) => logSearch({ search_term: description }),
  });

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
            {isError ? 'Saved addresses didn’t load.' : 'Get started with a new address.'}
          </Typography.SmallParagraph>
          {isError && <ReloadLink onPress={() => void refetch()} />}
        </View>
        <AddressField ref={field} search={search} onFocus={maximizeSheet} />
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
});
