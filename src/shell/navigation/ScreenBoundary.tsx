import { useIsFocused } from '@react-navigation/native';
import { Component, type ReactElement, type ReactNode } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { DoubleTapCatcher } from '#/ui/DoubleTapCatcher';
import { FallbackScreen } from './FallbackScreen';

type BoundaryProps = {
  name: string;
  children: ReactNode;
  /** Shown in place of children that fail to render. */
  renderFallback?: (tryAgain: () => void) => ReactNode;
  /** Rendering is tried again when one of these changes. */
  subjects?: readonly unknown[];
};

type BoundaryState = { hasFailed: boolean; subjects?: readonly unknown[] };

/** Catches and reports rendering errors, which would otherwise crash the app. */
class Boundary extends Component<BoundaryProps, BoundaryState> {
  override state: BoundaryState = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ subjects }: BoundaryProps, state: BoundaryState) {
    const isSame = subjects?.every((subject, index) => subject === state.subjects?.[index]) ?? true;
    return isSame ? null : { hasFailed: false, subjects };
  }

  override componentDidCatch(error: unknown) {
    recordAppError({ file: this.props.name, location: 'render', message: error });
  }

  override render() {
    const { children, renderFallback } = this.props;
    return this.state.hasFailed ? renderFallback?.(() => this.setState({ hasFailed: false })) : children;
  }
}

/** For `screenLayout`: replaces a screen that fails to render with one that offers a way back. */
export const inBoundary = ({ route, children }: { route: { name: string }; children: ReactElement }) => (
  <Boundary name={route.name} renderFallback={(tryAgain) => <FallbackScreen onReturn={tryAgain} />}>
    {children}
    <ArrivalCover />
  </Boundary>
);

/** Starts anew when the screen above this one closes. */
function ArrivalCover() {
  const isFocused = useIsFocused();
  return <DoubleTapCatcher key={String(isFocused)} isUp={isFocused} />;
}

/**
 * For components that float above the screens. One that fails stays hidden until the cart changes or the customer
 * returns to the menu.
 */
export function FloatingBoundary({ name, children }: { name: string; children: ReactElement }) {
  const cart = useAppSelector(orderSelectors.cartSelector);
  const isOnMenu = useAppSelector(appStateSelectors.showOrderConfirmationActionSheetSelector);
  return (
    <Boundary name={name} subjects={[cart, isOnMenu]}>
      {children}
    </Boundary>
  );
}
