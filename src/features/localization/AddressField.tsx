import type { Ref } from 'react';
import { type StyleProp, type TextInput, View, type ViewStyle } from 'react-native';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { CustomTextInput } from '#/ui/CustomTextInput';
import type { AddressSearch } from './useAddressSearch';

type AddressFieldProps = {
  ref?: Ref<TextInput>;
  search: AddressSearch;
  onFocus?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The field for typing a street address. `AddressSuggestions` shows the matches. */
export function AddressField({ ref, search, onFocus, style }: AddressFieldProps) {
  const { deliverySearchInput } = labels.localizationSheet;
  return (
    <View testID={testIds.localizationSheet.deliverySearchInput} style={style}>
      <CustomTextInput
        ref={ref}
        label="Street Address"
        placeholder="Search for an address to deliver to"
        value={search.text}
        onChangeText={search.changeText}
        onSubmitEditing={search.searchAgain}
        onFocus={onFocus}
        returnKeyType="search"
        autoCorrect={false}
        selectTextOnFocus
        accessibilityLabel={deliverySearchInput}
        accessibilityHint={hints.localizationSheet.deliverySearchInput}
      />
    </View>
  );
}
