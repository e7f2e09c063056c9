import { Component, type ReactElement, type ReactNode } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { FallbackScreen } from './FallbackScreen';

type ScreenBoundaryProps = { screen: string; children: ReactNode };

/** Keeps a screen that can't be drawn from ending the app: reports it, and shows the way back in its place. */
class ScreenBoundary extends Component<ScreenBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    recordAppError({ file: this.props.screen, location: 'render', message: error });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <FallbackScreen onLeave={() => this.setState({ hasFailed: false })} />;
  }
}

export const inBoundary = ({ route, children }: { route: { name: string }; children: ReactElement }) => (
  <ScreenBoundary screen={route.name}>{children}</ScreenBoundary>
);
