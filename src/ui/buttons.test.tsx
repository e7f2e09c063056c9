/*
 * Checks the buttons through what they render: it fires touches, then reads styles and
 * accessibility states from the elements. One table of cases covers the colours, and the other
 * tests cover presses that must be ignored, custom colours and the list link. The expected colours
 * come from the palette and not from the button colour tables, so a wrong entry in those tables
 * makes a case fail.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { colors } from '#/foundation/look/colors';
import { BorderedTextLink } from './BorderedTextLink';
import { Button, type ButtonProps } from './Button';
import { ButtonType } from './ButtonType';
import { CustomButton } from './CustomButton';

const { red900, red700, red100 } = colors.primary;
const { black400, black700 } = colors.neutral;
const { white } = colors.neutralUtility;
const { Saucy, SaucySecondary, Primary, Secondary } = ButtonType;

/**
 * Leaving out `border` is an expectation too: the button must then have a border width of 0.
 */
type Look = { label: string; background: string; border?: string };
/**
 * Expected whatever the type and the background. It names no border, so a disabled Secondary must
 * also lose its outline.
 */
const disabledLook = { label: black700, background: black400 };

// Each row holds a name, the props, the look at rest and the look while pressed. An undefined last
// value means that a touch must change nothing.
test.each<[string, Omit<ButtonProps, 'title'>, Look, Look | undefined]>([
  [
    'Saucy',
    { buttonType: Saucy },
    { label: white, background: red700 },
    { label: white, background: red900 },
  ],
  [
    'SaucySecondary',
    { buttonType: SaucySecondary },
    { label: red700, background: 'transparent', border: red700 },
    { label: white, background: red900, border: white },
  ],
  [
    'Primary',
    { buttonType: Primary },
    { label: white, background: red700 },
    { label: white, background: red900 },
  ],
  [
    'Primary on dark',
    { buttonType: Primary, onDark: true },
    { label: red700, background: white, border: red700 },
    { label: red900, background: red100, border: red700 },
  ],
  [
    'Secondary',
    { buttonType: Secondary },
    { label: red700, background: white, border: red700 },
    { label: white, background: red900, border: red700 },
  ],
  [
    'a disabled Secondary on dark',
    { buttonType: Secondary, onDark: true, disabled: true },
    disabledLook,
    undefined,
  ],
  ['a disabled Saucy', { buttonType: Saucy, disabled: true }, disabledLook, undefined],
])('%s has its colours at rest and while pressed', (_, props, atRest, pressed) => {
  render(<Button {...props} title="Checkout" testID="button" />);
  const expectLook = ({ label, background, border }: Look) => {
    expect(screen.getByText('Checkout')).toHaveStyle({ color: label });
    const outline = border ? { borderWidth: 1, borderColor: border } : { borderWidth: 0 };
    expect(screen.getByTestId('button')).toHaveStyle({ backgroundColor: background, ...outline });
  };

  expectLook(atRest);
  // No `pressOut` follows, so the button stays pressed while the second look is checked.
  fireEvent(screen.getByTestId('button'), 'pressIn');
  expectLook(pressed ?? atRest);
});

// One mock serves all three states in turn, so a press that slipped through while loading or
// disabled would still be seen in the later checks.
test('a loading or disabled button cannot be pressed, and a loading one is announced as busy', () => {
  const onPress = jest.fn();
  const button = (state: Partial<ButtonProps>) => (
    <Button {...state} title="Place Order" buttonType={Primary} onPress={onPress} testID="button" />
  );
  render(button({ loading: true }));
  fireEvent.press(screen.getByTestId('button'));
  // The title must remain the accessible name while the button is loading.
  expect(screen.getByRole('button', { name: 'Place Order', busy: true })).toBeOnTheScreen();

  screen.rerender(button({ disabled: true }));
  fireEvent.press(screen.getByTestId('button'));
  expect(onPress).not.toHaveBeenCalled();

  // With both states gone the same handler must run. This shows that the earlier presses were
  // stopped by the state and not by a missing handler.
  screen.rerender(button({}));
  fireEvent.press(screen.getByTestId('button'));
  expect(screen.getByTestId('button')).not.toBeBusy();
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Border and vertical padding add up to 11 in both states: 1 + 10 at rest and 0 + 11 while
// pressed. Without the extra padding the button would shrink under the finger.
test('a button with custom colours loses its border while pressed but keeps its size', () => {
  render(<CustomButton buttonText="Redeem" border testID="pill" />);
  const pill = screen.getByTestId('pill');
  expect(pill).toHaveStyle({ borderWidth: 1, paddingVertical: 10, paddingHorizontal: 20 });
  fireEvent(pill, 'pressIn');
  expect(pill).toHaveStyle({ borderWidth: 0, paddingVertical: 11, backgroundColor: red900 });
  fireEvent(pill, 'pressOut');
  expect(pill).toHaveStyle({ borderWidth: 1, backgroundColor: red700 });
});

test('a disabled button with custom colours reacts to touches but ignores the press', () => {
  const onPress = jest.fn();
  render(<CustomButton buttonText="Save" width="90%" height={50} disabled onPress={onPress} testID="pill" />);
  const pill = screen.getByTestId('pill');
  // The pressed colour must appear although the button is disabled. With a fixed height of 50 the
  // vertical padding is expected to be 0.
  fireEvent(pill, 'pressIn');
  expect(pill).toHaveStyle({ backgroundColor: red900, width: '90%', height: 50, paddingVertical: 0 });
  // The event gets a `preventDefault` that does nothing, so a handler that calls it does not
  // throw.
  fireEvent.press(pill, { preventDefault: () => {} });
  expect(onPress).not.toHaveBeenCalled();
});

test('a list link has its own test id, and is grey by default', () => {
  // This component spells the prop `testId`, unlike the `testID` of the buttons above.
  render(<BorderedTextLink text="Legal Information" testId="LegalLink" />);
  expect(screen.getByTestId('LegalLink')).toHaveTextContent('Legal Information');
  expect(screen.getByText('Legal Information')).toHaveStyle({ color: black700 });
});
