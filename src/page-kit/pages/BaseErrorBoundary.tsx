import { PureComponent, type ReactNode } from 'react';

type Props = {
  children?: ReactNode;
  /** Rendered instead of the children after an error. `reset` renders the children again. */
  fallback: (reset: () => void) => ReactNode;
  onFailure: (error: unknown, info: { componentStack?: string | null }) => void;
};

export class BaseErrorBoundary extends PureComponent<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown, info: { componentStack?: string | null }) {
    this.props.onFailure(error, info);
  }

  reset = () => this.setState({ hasFailed: false });

  override render() {
    return this.state.hasFailed ? this.props.fallback(this.reset) : this.props.children;
  }
}
