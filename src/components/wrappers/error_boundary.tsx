import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { Logger } from '@/services/logger';
import { CrashPage } from './crash_page';

type Props = PropsWithChildren<{
  /** Stands in for what failed; `retry` draws that anew. Without it a page offers to restart the app. */
  standIn?: (retry: () => void) => ReactNode;
}>;

/** Puts a page in the place of its children once anything among them fails to draw. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  componentDidCatch(failure: unknown) {
    Logger.error('Error boundary catch ...', failure);
  }

  private retry = () => this.setState({ hasError: false });

  render() {
    const { standIn, children } = this.props;
    if (!this.state.hasError) return children;
    return standIn ? standIn(this.retry) : <CrashPage />;
  }
}
