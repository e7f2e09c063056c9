import { Component, type ReactElement, type ReactNode } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { FallbackScreen } from './FallbackScreen';

type BoundaryProps = {
  name: string;
  children: ReactNode;
  /** Stands in for what can't be drawn. */
  renderFallback?: (tryAgain: () => void) => ReactNode;
  /** What was drawn of; another gets a new try. */
  subjects?: readonly unknown[];
};

type BoundaryState = { hasFailed: boolean; subjects?: readonly unknown[] };

/** Keeps what can't be drawn from ending the app, and reports it. */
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

/** For `screenLayout`: shows the way back in place of a screen that can't be drawn. */
export const inBoundary = ({ route, children }: { route: { name: string }; children: ReactElement }) => (
  <Boundary name={route.name} renderFallback={(tryAgain) => <FallbackScreen onReturn={tryAgain} />}>
    {children}
  </Boundary>
);

/** Around what floats above the screens: it stays away until the cart has changed, or the customer comes to the menu. */
export function FloatingBoundary({ name, children }: { name: string; children: ReactElement }) {
  const cart = useAppSelector(orderSelectors.cartSelector);
  const isOnMenu = useAppSelector(appStateSelectors.showOrderConfirmationActionSheetSelector);
  return (
    <Boundary name={name} subjects={[cart, isOnMenu]}>
      {children}
    </Boundary>
  );
}
