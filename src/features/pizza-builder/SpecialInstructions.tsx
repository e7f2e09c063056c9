import { PizzaBuilderActions } from 'client-core';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useAppStore } from '#/state/storeHooks';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { Typography } from '#/ui/Typography';

const maxLength = 28;
const spoken = labels.pizzaBuilderScreen;

export type SpecialInstructionsHandle = {
  /** Stores the text immediately, without waiting for the customer to stop typing. */
  settle: () => void;
};

/** The field for special instructions. Unless the customer types something, the instructions of an edited line stay. */
export function SpecialInstructions({ ref }: { ref?: Ref<SpecialInstructionsHandle> }) {
  const { dispatch, getState } = useAppStore();
  /** What the edited line already has. The field doesn't show it, so emptying the field must not remove it. */
  const [former] = useState(() => getState().pizzaBuilder.specialInstructions);
  const [text, setText] = useState('');
  const unsettled = useRef<string>(undefined);

  const settle = () => {
    if (unsettled.current === undefined) return;
    dispatch(PizzaBuilderActions.setSpecialInstructions(unsettled.current || former));
    unsettled.current = undefined;
  };
  useImperativeHandle(ref, () => ({ settle }));

  const settleLater = useEffectEvent(settle);
  useEffect(() => {
    const timer = setTimeout(() => settleLater(), 1000);
    return () => clearTimeout(timer);
  }, [text]);

  return (
    <View style={styles.block}>
      <CustomTextInput
        label={spoken.specialInstructionsInput}
        value={text}
        onChangeText={(typed) => {
          unsettled.current = typed;
          setText(typed);
        }}
        maxLength={maxLength}
        autoCorrect
        hideLine
        accessibilityLabel={spoken.specialInstructionsInputADA}
        accessibilityHint={hints.pizzaBuilderScreen.specialInstructionsInputADA}
        testID={testIds.pizzaBuilderScreen.specialInstructionsInput}
        style={styles.field}
      />
      <View style={styles.line}>
        <Typography.HintText>{hints.pizzaBuilderScreen.specialInstructionsInput}</Typography.HintText>
        <Typography.HintText>{`${text.length}/${maxLength}`}</Typography.HintText>
      </View>
    </View>
  );
}

export default SpecialInstructions;

const styles = StyleSheet.create({
  block: { margin: spacing.spaceFive },
  field: {
    height: 48,
    marginTop: spacing.spaceOne,
    paddingLeft: spacing.spaceThree,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral.black600,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', marginTop: spacing.spaceOne },
});
