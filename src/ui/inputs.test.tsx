/*
 * Tests the text fields and the keyboard hook through what a user or a caller notices: styles,
 * texts, handler calls and returned values. Events are fired by hand on the rendered elements, and
 * keyboard events go through the device event emitter. Each test renders afresh and shares only
 * the two label colours.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { DeviceEventEmitter, type TextInput } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { CustomTextInput } from './CustomTextInput';
import { FocusableView } from './FocusableView';
import { PasswordInput } from './PasswordInput';
import { TextArea } from './TextArea';
import { useKeyboard } from './useKeyboard';

const { black700, black900 } = colors.neutral;

test('a field shows its focus, calls the focus handlers and forwards its ref', () => {
  const ref = createRef<TextInput>();
  const onFocus = jest.fn();
  const onBlur = jest.fn();
  render(<CustomTextInput ref={ref} label="City" testID="city" onFocus={onFocus} onBlur={onBlur} />);
  expect(ref.current).not.toBeNull();
  expect(screen.getByText('City')).toHaveStyle({ color: black700, fontSize: 16 });

  fireEvent(screen.getByTestId('city'), 'focus', { nativeEvent: {} });
  expect(screen.getByText('City')).toHaveStyle({ color: black900 });
  expect(onFocus).toHaveBeenCalledWith({ nativeEvent: {} });
  // The focus handler receives the event, but the blur handler is expected to be called without
  // arguments, although an event is fired here as well.
  fireEvent(screen.getByTestId('city'), 'blur', { nativeEvent: {} });
  expect(screen.getByText('City')).toHaveStyle({ color: black700 });
  expect(onBlur).toHaveBeenCalledWith();
});

test('a read-only field cannot be edited', () => {
  const onChangeText = jest.fn();
  render(<CustomTextInput label="State" testID="state" readOnly onChangeText={onChangeText} />);
  // The testing library does not deliver text changes to an input that is not editable, so the
  // silent handler shows that `readOnly` reached the native field.
  fireEvent.changeText(screen.getByTestId('state'), 'Ohio');
  expect(onChangeText).not.toHaveBeenCalled();
});

test('a password is shown only when the caller says so', () => {
  const toggle = jest.fn();
  // True in `displayPassword` masks the text: it goes with `secureTextEntry` true and the hint to
  // unhide.
  const field = (isMasked: boolean) => (
    <PasswordInput
      label="Password"
      testID="password"
      displayPassword={isMasked}
      toggleDisplayPassword={toggle}
    />
  );
  // A function, so that each use queries again and sees the props of the latest render.
  const eye = () => screen.getByTestId(testIds.createAccountScreen.passwordVisibilityButton);
  render(field(true));
  fireEvent.press(eye());
  // The press only notifies the caller. The field stays masked until new props arrive, as the next
  // expectation shows.
  expect(toggle).toHaveBeenCalledWith();
  expect(screen.getByTestId('password').props.secureTextEntry).toBe(true);
  expect(eye().props.accessibilityHint).toBe('Tap to unhide your password');

  screen.rerender(field(false));
  expect(screen.getByTestId('password').props.secureTextEntry).toBe(false);
  expect(eye().props.accessibilityHint).toBe('Tap to hide your password');
});

// The counter shows the length of the value against the limit: "Well done" has 9 characters, and a
// missing value counts as 0. Hint and counter are separate texts, so joined they read "A gate
// code0/60" without a space.
test.each([
  [{ maxLength: 250 }, '0/250'],
  [{ maxLength: 250, value: 'Well done' }, '9/250'],
  [{ hintText: 'A gate code' }, 'A gate code'],
  [{ hintText: 'A gate code', maxLength: 60 }, 'A gate code0/60'],
])('a text area with %j says "%s" below', (props, footer) => {
  render(<TextArea label="Instructions" {...props} />);
  expect(screen.root).toHaveTextContent(`Instructions${footer}`);
});

test('the hidden field loses the focus immediately', () => {
  const ref = createRef<TextInput>();
  render(<FocusableView inputRef={ref} />);
  // The spy replaces the method on the mounted input, so it has to be set after rendering and
  // before the focus event.
  const blur = jest.spyOn(ref.current as TextInput, 'blur');
  fireEvent(screen.root, 'focus');
  expect(blur).toHaveBeenCalledTimes(1);
});

test('the height of the keyboard is passed to the callbacks of the first render', () => {
  const onHide = jest.fn();
  const laterOnHide = jest.fn();
  const { result, rerender, unmount } = renderHook(useKeyboard, { initialProps: { onHide } });
  // Swaps the callback before any event; the hook is expected to go on using the first one.
  rerender({ onHide: laterOnHide });
  act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 291 } }));
  expect(result.current).toEqual({ keyboardHeight: 291, isKeyboardVisible: true });
  act(() => void DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(result.current).toEqual({ keyboardHeight: 0, isKeyboardVisible: false });
  unmount();
  // After unmounting, this event must reach nobody. The first callback therefore stays at one
  // call, from the earlier hide, and the later one at none.
  DeviceEventEmitter.emit('keyboardDidHide', {});
  expect([onHide.mock.calls.length, laterOnHide.mock.calls.length]).toEqual([1, 0]);
});
