import { screen } from '@testing-library/react-native';

type Element = typeof screen.UNSAFE_root;

/**
 * Whether a phone's screen reader treats an element as one. It reads its whole content, but can't reach the elements
 * inside.
 */
const isOneThing = ({ type, props }: Element) => typeof type === 'string' && props.accessible === true;

/**
 * The controls on the screen that a screen reader can't reach, except those of quantity pickers, which have actions
 * instead.
 */
export function outOfReach(): string[] {
  const stands = ({ parent }: Element): boolean =>
    parent !== null && ((isOneThing(parent) && !parent.props.accessibilityActions) || stands(parent));
  return screen.UNSAFE_root.findAll((element) => isOneThing(element) && stands(element)).map(
    ({ props }) => props.accessibilityLabel ?? props.testID,
  );
}
