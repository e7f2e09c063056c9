/*
 * Shows the text inputs filled, empty, read only, masked and with hints or errors. The inputs are
 * controlled, so each is wrapped in a small component that holds its text in state and can be
 * typed in like a real form. The wrappers take a starting text and pass the remaining props
 * through. The last example moves the focus out of the fields by way of a ref.
 */
import { useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';
import type { GallerySection } from './GallerySection';
import { CustomTextInput, type CustomTextInputProps } from '../CustomTextInput';
import { FocusableView } from '../FocusableView';
import { InlineTextButton } from '../InlineTextButton';
import { InputError } from '../InputError';
import { PasswordInput } from '../PasswordInput';
import { TextArea, type TextAreaProps } from '../TextArea';
import { Specimen } from './Specimen';

export const inputsSection: GallerySection = {
  name: 'Inputs',
  Specimens: () => (
    <>
      <Specimen name="CustomTextInput: focused, empty, filled">
        <Field label="First Name" startText="Dana" autoFocus />
        <Field label="Last Name" placeholder="As on your card" />
        <Field label="City" startText="Springfield" />
      </Specimen>
      <Specimen name="CustomTextInput: read only, with a button, without a line">
        <Field label="State" startText="Illinois" readOnly />
        <Field
          label="Gift Card Number"
          startText="6006 4914 0000 1234"
          right={<InlineTextButton title="Apply" />}
        />
        <Field label="Apartment" startText="4B" hideLine />
      </Specimen>
      <Specimen name="InputError under a field">
        <View>
          <Field label="E-mail" startText="dana@example" />
          <InputError errorText="Enter a valid e-mail address" />
        </View>
      </Specimen>
      <Specimen name="PasswordInput: masked, shown">
        <Password startsMasked />
        <Password startsMasked={false} />
      </Specimen>
      <Specimen name="TextArea: with a counter, with a hint, with both">
        <Area label="Special Instructions" startText="Well done, please" maxLength={250} />
        <Area label="Delivery Instructions" hintText="A gate code, for example" />
        <Area label="Delivery Instructions" hintText="A gate code, for example" maxLength={60} />
      </Specimen>
      <Specimen name="FocusableView: takes the focus from the fields">
        <FocusCatcher />
      </Specimen>
    </>
  ),
};

/**
 * Both additions are used up by Field and are not passed on to CustomTextInput.
 */
type FieldProps = CustomTextInputProps & { startText?: string; autoFocus?: boolean };

/**
 * startText is read on the first render only; after that the state holds what was typed.
 */
function Field({ startText = '', autoFocus, ...props }: FieldProps) {
  const [value, setValue] = useState(startText);
  // The spread comes first, so value, onChangeText and ref are Field's own even if a caller passes
  // them. React calls a ref function with null when it detaches, hence the question mark before
  // focus. Only one field on the page should ask for autoFocus, since the last one to ask would
  // take it from the others.
  return (
    <CustomTextInput
      {...props}
      ref={autoFocus ? (field) => field?.focus() : undefined}
      value={value}
      onChangeText={setValue}
    />
  );
}

/**
 * Keeps the text and the masking apart, so that switching between masked and shown leaves what was
 * typed alone. The text is taken from the change event, not from onChangeText as in the other
 * wrappers. displayPassword receives isMasked itself, not its opposite.
 */
function Password({ startsMasked }: { startsMasked: boolean }) {
  const [value, setValue] = useState('correct horse');
  const [isMasked, setIsMasked] = useState(startsMasked);
  return (
    <PasswordInput
      label="Password"
      value={value}
      onChange={({ nativeEvent }) => setValue(nativeEvent.text)}
      displayPassword={isMasked}
      toggleDisplayPassword={() => setIsMasked(!isMasked)}
    />
  );
}

/**
 * Same pattern as Field. The state updates with each change, so a counter has the current text to
 * count.
 */
function Area({ startText = '', ...props }: TextAreaProps & { startText?: string }) {
  const [value, setValue] = useState(startText);
  return <TextArea {...props} value={value} onChangeText={setValue} />;
}

/**
 * The ref is handed to FocusableView and used by the button inside it. Focusing that input takes
 * the focus away from whichever field had it; while the ref is empty, a press does nothing.
 */
function FocusCatcher() {
  const catcher = useRef<TextInput>(null);
  return (
    <FocusableView inputRef={catcher}>
      <InlineTextButton title="Close the keyboard" onPress={() => catcher.current?.focus()} />
    </FocusableView>
  );
}
