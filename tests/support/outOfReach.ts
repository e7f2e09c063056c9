import { screen } from '@testing-library/react-native';

type Element = typeof screen.UNSAFE_root;

/** What a phone's screen reader takes for one thing: it says all that stands within, and finds none of it. */
const isOneThing = ({ type, props }: Element) => typeof type === 'string' && props.accessible === true;

/** The controls of the shown screen that a screen reader doesn't find. A quantity picker has actions in their place. */
export function outOfReach(): string[] {
  const stands = ({ parent }: Element): boolean =>
    parent !== null && ((isOneThing(parent) && !parent.props.accessibilityActions) || stands(parent));
  return screen.UNSAFE_root.findAll((element) => isOneThing(element) && stands(element)).map(
    ({ props }) => props.accessibilityLabel ?? props.testID,
  );
}
