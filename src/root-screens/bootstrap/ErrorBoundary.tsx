import { PureComponent, type ErrorInfo, type ReactNode } from 'react';
import { type Theme } from '~/design-system';
import { crashReporting } from '~/platform/crashReporting';
import { ReloadView } from '../../app-shell/store';

type Props = {
  theme: Theme;
  children?: ReactNode;
  reloadApp: () => void;
  logError?: (message: string, stack?: string) => void;
};
type State = { hasError: boolean };

/**
 * Replaces its children with an error and a reload button if they fail to render. The error stays until the host
 * remounts the screen.
 */
export class ErrorBoundary extends PureComponent<Props, State> {
  override state: State = { hasError: false };

  static getDerivedStateFromError = (): State => ({ hasError: true });

  override componentDidCatch(failure: unknown, { componentStack }: ErrorInfo) {
    const { message, stack } = failure instanceof Error ? failure : { message: String(failure), stack: undefined };
    this.props.logError?.(message, componentStack ?? stack);
    crashReporting.captureException(failure, { componentStack });
  }

  handleReload = () => this.props.reloadApp();

  override render() {
    if (this.state.hasError) return <ReloadView theme={this.props.theme} onReload={this.handleReload} />;
    return this.props.children;
  }
}
