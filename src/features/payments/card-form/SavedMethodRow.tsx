import type { SavedPaymentMethod } from 'payment-sdk';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { CreditCardIcon } from '../CreditCardIcon';
import { transformCardType } from '../creditCardNames';

type SavedMethodRowProps = {
  method: SavedPaymentMethod;
  isSelected: boolean;
  securityCode?: string;
  onPress: () => void;
  onSecurityCode: (text: string) => void;
};

/** A row for a saved method. The selected one asks for its security code. */
export function SavedMethodRow({
  method,
  isSelected,
  securityCode = '',
  onPress,
  onSecurityCode,
}: SavedMethodRowProps) {
  const { cardType, lastFour = '' } = method;
  const brand = transformCardType(cardType);
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="radio"
        aria-checked={isSelected}
        accessibilityLabel={`${brand || 'Card'} ending in ${lastFour}${method.default ? ', primary' : ''}`}
        onPress={onPress}
        hitSlop={spacing.spaceFour}
        style={styles.method}
      >
        <RadioButton checked={isSelected} />
        {cardType && <CreditCardIcon small name={brand} />}
        <Typography.LargeParagraph fsClass={FsClasses.mask}>
          {`${lastFour} ${method.default ? '(Primary)' : ''}`}
        </Typography.LargeParagraph>
      </Pressable>
      {isSelected && (
        <CustomTextInput
          label="Confirm CVV"
          accessibilityLabel="Confirm CVV"
          value={securityCode}
          onChangeText={onSecurityCode}
          secureTextEntry
          keyboardType="number-pad"
          autoComplete="off"
          maxLength={4}
          containerStyle={styles.securityCode}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { padding: spacing.spaceFour, borderBottomWidth: 1, borderBottomColor: colors.neutral.black200 },
  method: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  securityCode: { width: 143, marginTop: 18 },
});
