import type { CCFormOfPayment } from 'payment-sdk';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { appCopy } from '#/foundation/texts/copy';
import { Typography } from '#/ui/Typography';
import { CreditCardIcon } from '../CreditCardIcon';
import { transformCardType } from '../creditCardNames';

type TempSavedPaymentProps = { fop: CCFormOfPayment; resetForm: () => void };

/** A card that was entered for this order. */
export function TempSavedPayment({ fop, resetForm }: TempSavedPaymentProps) {
  const brand = transformCardType(fop.cardType);
  return (
    <View style={styles.row}>
      {brand && <CreditCardIcon name={brand} />}
      <Typography.LargeParagraph fsClass={FsClasses.mask}>
        {/* The second processor doesn't return the last digits. */}
        {fop.lastFour ? `•••• ${fop.lastFour}` : appCopy.checkout.creditCardPayment.newCardInfo}
      </Typography.LargeParagraph>
      <Pressable
        accessibilityRole="button"
        onPress={resetForm}
        hitSlop={spacing.spaceThree}
        style={styles.change}
      >
        <Typography.SmallParagraphBold style={styles.changeText}>
          {appCopy.cart.tempSavedPaymentAction}
        </Typography.SmallParagraphBold>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  change: { marginLeft: 'auto' },
  changeText: { color: colors.primary.red700 },
});
