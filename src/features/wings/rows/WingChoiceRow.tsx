import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { spacing } from '#/foundation/spacing';
import { InvisibleRadioButton, RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { usePressableDownState } from '#/ui/usePressableDownState';

type WingChoiceRowProps = {
  name: string;
  isChosen: boolean;
  isSoldOut: boolean;
  onPress: () => void;
  testID: string;
  /** Of the words that stand in for a sold-out choice's mark. */
  soldOutTestID?: string;
};

/** A style or sauce of wings, of which one is chosen. */
export function WingChoiceRow(props: WingChoiceRowProps) {
  const { name, isChosen, isSoldOut, onPress, testID, soldOutTestID } = props;
  const { pressableStyle } = usePressableDownState(colors.neutral.black100, colors.neutralUtility.white);
  const Name = isChosen ? Typography.LargeParagraphSemiBold : Typography.LargeParagraph;
  return (
    <Pressable
      onPress={onPress}
      disabled={isSoldOut}
      accessibilityRole="radio"
      accessibilityLabel={name}
      accessibilityHint={`${name}, press to apply to wings`}
      aria-checked={isChosen}
      testID={testID}
      style={(state) => [styles.row, pressableStyle(state)]}
    >
      {isSoldOut ? <InvisibleRadioButton /> : <RadioButton checked={isChosen} />}
      <View style={styles.texts}>
        <Name style={isSoldOut && styles.soldOut}>{name}</Name>
        {isSoldOut && (
          <Typography.SmallParagraph style={styles.soldOut} testID={soldOutTestID}>
            {appCopy.wingBuilder.soldOut}
          </Typography.SmallParagraph>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.spaceThree,
    minHeight: 64,
    paddingHorizontal: spacing.spaceFive,
  },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  soldOut: { color: colors.neutral.black700 },
});
