import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { Logger } from '@/services/logger';
import { CrashPage } from './crash_page';

type Props = PropsWithChildren<{
  /**
   * Returns the element to show instead of children that have failed to render. Call `retry` to render the children
   * again. Default: a page that offers to restart the app.
   */
  renderFallback?: (retry: () => void) => ReactNode;
}>;

/** Replaces its children with an error page if one of them fails to render. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  componentDidCatch(failure: unknown) {
    Logger.error('Error boundary catch ...', failure);
  }

  private retry = () => this.setState({ hasError: false });

  render() {
    const { renderFallback, children } = this.props;
    if (!this.state.hasError) return children;
    return renderFallback ? renderFallback(this.retry) : <CrashPage />;
  }
}
