import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { CustomTip } from './CustomTip';
import { TipOption } from './TipOption';
import type { TipSectionProps } from './TipSection';

const ids = testIds.checkout;
const emojis = ['👍', '🎉', '😍'];

/** The options for a tip that is paid with the order. */
export function DriverTipSection({
  totalWithoutTip,
  isCarryout,
}: Pick<TipSectionProps, 'totalWithoutTip' | 'isCarryout'>) {
  const percents = useAppSelector(orderSelectors.storeMetaData)?.tipPercentValues ?? [];
  const [isOtherOpen, setIsOtherOpen] = useState(false);
  const [customTip, setCustomTip] = useState(0);
  if (!totalWithoutTip) return null;

  return (
    <View testID={ids.tipSection} style={styles.section}>
      <Typography.HeaderTwo accessibilityRole="header">
        {isCarryout ? appCopy.checkout.tipInStore : appCopy.checkout.tipDelivery}
      </Typography.HeaderTwo>
      <View style={styles.options}>
        {percents.map((percent, index) => {
          const value = (totalWithoutTip * Number(percent)) / 100;
          const title = `${emojis[index] ?? ''} ${percent}%`.trim();
          return (
            <TipOption
              key={percent}
              option={{ title, value, total: formatPrice(Math.floor(value)) }}
              setCustomTipAmount={setCustomTip}
              setOtherPressed={setIsOtherOpen}
            />
          );
        })}
      </View>
      <Pressable
        onPress={() => setIsOtherOpen(!isOtherOpen)}
        accessibilityRole="button"
        accessibilityLabel="Other"
        aria-expanded={isOtherOpen}
        testID={ids.customTipRadioBtn}
        style={styles.other}
      >
        <RadioButton checked={isOtherOpen} />
        <Typography.LargeParagraph>Other</Typography.LargeParagraph>
      </Pressable>
      {isOtherOpen && <CustomTip cents={customTip} setCents={setCustomTip} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { rowGap: spacing.spaceFour },
  options: {
    flexDirection: 'row',
    columnGap: spacing.spaceTwo,
    justifyContent: 'space-between',
  },
  other: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', columnGap: spacing.spaceTwo },
});
