/*
 * Shows the small controls: round and category buttons, radio buttons, price labels, switches,
 * spinners and spacing. Most examples are fixed by their props and get a handler that does
 * nothing. Those that should react to a press are wrapped in small components further down, which
 * keep the value in state and pass it back to the control. Held shows a control as pressed without
 * anyone touching it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import type { GallerySection } from './GallerySection';
import { BackButton } from '../BackButton';
import { CategoryButton } from '../CategoryButton';
import { CloseButton } from '../CloseButton';
import { AsyncSwitch } from '../CustomAsyncSwitch';
import { CustomSpinner } from '../CustomSpinner';
import { Switch } from '../CustomSwitch';
import { Gap } from '../Gap';
import { HeartButton } from '../HeartButton';
import { PriceTextWithBorder } from '../PriceTextWithBorder';
import { InvisibleRadioButton, RadioButton } from '../RadioButton';
import { Spacer } from '../Spacer';
import { Typography } from '../Typography';
import { UpchargeView } from '../UpchargeView';
import { Held } from './Held';
import { Specimen } from './Specimen';

/**
 * For controls whose look is set by props alone, so a press leaves them as they are.
 */
const idle = () => {};

export const controlsSection: GallerySection = {
  name: 'Controls',
  // The radio rows map over true, false and undefined, where undefined picks InvisibleRadioButton,
  // so that its row can be compared with the two visible ones. String(checked) turns the three
  // into the distinct keys "true", "false" and "undefined". The pressed AsyncSwitch is given isOn
  // and the idle handler, so it stays on however often it is pressed.
  Specimens: () => (
    <>
      <Specimen name="CloseButton: at rest, pressed, and in two more pairs of colours" inRow>
        <CloseButton label="Close" onPress={idle} />
        <Held>
          <CloseButton label="Close" onPress={idle} />
        </Held>
        <CloseButton
          label="Close"
          onPress={idle}
          backgroundColor={colors.primary.red800}
          iconColor={colors.neutralUtility.white}
        />
        <CloseButton
          label="Close"
          onPress={idle}
          backgroundColor={colors.primary.red700}
          iconColor={colors.neutralUtility.white}
        />
      </Specimen>
      <Specimen name="BackButton: at rest, pressed, disabled" inRow>
        <BackButton label="Back" onPress={idle} />
        <Held>
          <BackButton label="Back" onPress={idle} />
        </Held>
        <BackButton label="Back" onPress={idle} disabled />
      </Specimen>
      <Specimen name="HeartButton: press one" inRow>
        <Heart startsSelected={false} />
        <Heart startsSelected />
      </Specimen>
      <Specimen name="CategoryButton: at rest, selected, pressed" inRow>
        <CategoryButton title="PIZZA" onPress={idle} />
        <CategoryButton title="Party of Four" onPress={idle} isSelected />
        <Held>
          <CategoryButton title="Wings" onPress={idle} />
        </Held>
      </Specimen>
      <Specimen name="RadioButton, and the room of one">
        {[true, false, undefined].map((checked) => (
          <View key={String(checked)} style={styles.row}>
            {checked === undefined ? <InvisibleRadioButton /> : <RadioButton checked={checked} />}
            <Gap width={12} />
            <Typography.SmallParagraph>Thin crust</Typography.SmallParagraph>
          </View>
        ))}
      </Specimen>
      <Specimen name="PriceTextWithBorder, and as a deal shows it">
        <PriceTextWithBorder price={1299} />
        <PriceTextWithBorder price="Free" />
        <PriceTextWithBorder price={1099} useStartingAtPricePrefix />
      </Specimen>
      <Specimen name="UpchargeView" inRow>
        <UpchargeView upchargePrice={150} />
        <UpchargeView upchargePrice={123456} />
        <UpchargeView upchargePrice={150} removeDecimal />
      </Specimen>
      <Specimen name="Switch, which moves at once" inRow>
        <SwitchAlone startsOn={false} />
        <SwitchAlone startsOn />
      </Specimen>
      <Specimen name="AsyncSwitch, which waits for its request; pressed" inRow>
        <SwitchWithRequest startsOn={false} />
        <SwitchWithRequest startsOn />
        <Held>
          <AsyncSwitch isOn onPress={idle} accessibilityLabel="Offers by e-mail" />
        </Held>
      </Specimen>
      <Specimen name="CustomSpinner: usual, small and large" inRow>
        <CustomSpinner />
        <CustomSpinner size={16} />
        <CustomSpinner size="large" />
      </Specimen>
      <Specimen name="Spacer, 24 high between two lines">
        <View>
          <View style={styles.line} />
          <Spacer height={24} />
          <View style={styles.line} />
        </View>
      </Specimen>
    </>
  ),
};

/**
 * HeartButton is told whether it is selected, so something has to remember it between presses. The
 * prop gives only the first value: a later change of startsSelected would not move the heart.
 */
function Heart({ startsSelected }: { startsSelected: boolean }) {
  const [selected, setSelected] = useState(startsSelected);
  return (
    <HeartButton selected={selected} onPress={() => setSelected(!selected)} accessibilityLabel="Favorite" />
  );
}

/**
 * Flips its state in the press handler itself, with no wait. Compare SwitchWithRequest, where the
 * same flip comes later.
 */
function SwitchAlone({ startsOn }: { startsOn: boolean }) {
  const [isOn, setIsOn] = useState(startsOn);
  return <Switch isOn={isOn} onPress={() => setIsOn(!isOn)} accessibilityLabel="Text messages" />;
}

/**
 * Plays the part of a screen that saves a setting before it shows the new value. No request is
 * sent; a timer stands for the answer.
 */
function SwitchWithRequest({ startsOn }: { startsOn: boolean }) {
  const [isOn, setIsOn] = useState(startsOn);
  // Until the 600 ms are over, isOn keeps its old value, which is what lets the waiting state be
  // seen. The new value is worked out from the isOn of the render that was pressed: starting from
  // off, two calls within that time would both set it to on, not on and then off again.
  const answerLater = () => setTimeout(() => setIsOn(!isOn), 600);
  return <AsyncSwitch isOn={isOn} onPress={answerLater} accessibilityLabel="Offers by e-mail" />;
}

/**
 * The lines are 1 high and mark the edges of the Spacer, which has nothing visible of its own to
 * show its 24.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { height: 1, backgroundColor: colors.neutral.black300 },
});
