import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { statesHash } from '#/foundation/forms/states';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { OptionPicker } from '#/platform/optionPicker';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { InsetShadow } from '#/ui/InsetShadow';
import { ScreenModal } from '#/ui/ScreenModal';

type PickerSheetProps = {
  /** The sheet's height. */
  size: number;
  /** A state's name, or an empty text. */
  selectedState: string;
  isVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onPress: (state: string) => void;
};

const names = Object.keys(statesHash);
const STATE_BUTTON = 'Done';

/** Lets the customer choose the state of an address. */
export function PickerSheet({ size, selectedState, isVisible, setModalVisible, onPress }: PickerSheetProps) {
  const [selection, setSelection] = useState(
    selectedState && selectedState in statesHash ? selectedState : 'Alabama',
  );
  const close = () => setModalVisible(false);
  return (
    <ScreenModal
      transparent
      visible={isVisible}
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <Pressable
        onPress={close}
        accessibilityRole="button"
        accessibilityLabel="Close"
        style={styles.behind}
      />
      <View style={[styles.panel, { height: size }]}>
        <InsetShadow radius={12} hairLine>
          <OptionPicker
            options={names}
            value={selection}
            onPick={setSelection}
            style={styles.picker}
            textStyle={styles.option}
            testID={testIds.pickerSheet.statePicker}
            accessibilityLabel={labels.deliveryAddressFormModal.statePicker}
            accessibilityHint={hints.deliveryAddressFormModal.statePicker}
          />
        </InsetShadow>
        <Button
          title={STATE_BUTTON}
          buttonType={ButtonType.Primary}
          smallHeight
          onPress={() => onPress(selection)}
          containerStyle={styles.button}
          testID={testIds.pickerSheet.stateSelectionButton}
          accessibilityLabel={labels.pickerSheet.stateDoneButton}
          accessibilityHint={`${hints.pickerSheet.stateSelectionButton} ${selection}`}
        />
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  behind: { flex: 1 },
  panel: {
    padding: spacing.spaceFive,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.redGlow,
  },
  picker: { height: 200, borderWidth: 0, backgroundColor: colors.neutralUtility.white },
  option: { fontFamily: 'OpenSans-Bold', fontSize: 16, color: colors.neutralUtility.black },
  button: { marginTop: 40 },
});
