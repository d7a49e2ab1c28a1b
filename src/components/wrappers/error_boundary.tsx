import { Component, type PropsWithChildren } from 'react';
import { Logger } from '@/services/logger';
import { CrashPage } from './crash_page';

/** Replaces the whole app by a page that restarts it once anything below fails to draw. */
export class ErrorBoundary extends Component<PropsWithChildren, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  componentDidCatch(failure: unknown) {
    Logger.error('Error boundary catch ...', failure);
  }

  render() {
    return this.state.hasError ? <CrashPage /> : this.props.children;
  }
}
