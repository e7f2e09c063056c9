import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { getNextOpeningTime } from '#/foundation/stores/storeHours';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Typography } from '#/ui/Typography';
import { FooterGradient } from './FooterGradient';

/** Shown when the store takes no orders, neither now nor for later. */
export function BlockScheduleAheadStickyFooter() {
  const store = useAppSelector(orderSelectors.storeSelector);
  const occasion = useAppSelector(orderSelectors.cartOccassionAsDiningOccasionSelector);
  const nextOpening = store && getNextOpeningTime(store, occasion);
  const { scheduleAheadUnavailableFooterText, scheduleAheadUnavailableReopenText } = appCopy.cart;

  return (
    <FooterGradient testID={testIds.cart.blockScheduleAheadAndCheckoutFooter}>
      <Typography.LargeParagraphBold style={styles.text}>
        {scheduleAheadUnavailableFooterText}
      </Typography.LargeParagraphBold>
      {nextOpening && (
        <View>
          <Typography.LargeParagraph style={styles.text}>
            {scheduleAheadUnavailableReopenText}
          </Typography.LargeParagraph>
          <Typography.LargeParagraphBold style={styles.text}>{nextOpening}</Typography.LargeParagraphBold>
        </View>
      )}
    </FooterGradient>
  );
}

export default BlockScheduleAheadStickyFooter;

const styles = StyleSheet.create({ text: { color: colors.neutralUtility.white, textAlign: 'center' } });
