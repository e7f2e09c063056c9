/*
 * Draws a row with a radio button, a name and, if needed, a sold-out mark. It keeps no state: the
 * caller says whether it is chosen and handles the press.
 */
import { StyleSheet } from 'react-native';
import { ChoiceName } from '#/features/builder-parts/ChoiceName';
import { ChoiceRow } from '#/features/builder-parts/ChoiceRow';
import { SoldOut } from '#/features/builder-parts/SoldOut';
import { spacing } from '#/foundation/look/spacing';
import { InvisibleRadioButton, RadioButton } from '#/ui/RadioButton';

type WingChoiceRowProps = {
  name: string;
  isChosen: boolean;
  /**
   * Disables the row and swaps the radio button for `InvisibleRadioButton`, so even a chosen row
   * shows no checked button once it is sold out.
   */
  isSoldOut: boolean;
  onPress: () => void;
  testID: string;
  /**
   * May be left out, as sauces do; the sold-out mark then has no test id.
   */
  soldOutTestID?: string;
};

/** A row for a style or sauce of wings. */
export function WingChoiceRow(props: WingChoiceRowProps) {
  const { name, isChosen, isSoldOut, onPress, testID, soldOutTestID } = props;
  return (
    <ChoiceRow
      label={name}
      hint={`${name}, press to apply to wings`}
      isChosen={isChosen}
      disabled={isSoldOut}
      onPress={onPress}
      testID={testID}
      style={styles.row}
    >
      {isSoldOut ? <InvisibleRadioButton /> : <RadioButton checked={isChosen} />}
      <ChoiceName isChosen={isChosen} style={styles.name}>
        {name}
      </ChoiceName>
      {isSoldOut && <SoldOut testID={soldOutTestID} />}
    </ChoiceRow>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64, columnGap: spacing.spaceThree },
  name: { flex: 1 },
});
