import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { reportCrash } from '../libs/report-crash';

type Props = PropsWithChildren<{ fallback: ReactNode }>;

/** Shows `fallback` after an error while drawing, where the user would else see an empty screen. */
export class ErrorBoundary extends Component<Props, { crashed: boolean }> {
  override state = { crashed: false };

  static getDerivedStateFromError() {
    return { crashed: true };
  }

  override componentDidCatch(error: Error) {
    reportCrash(error);
  }

  override render() {
    return this.state.crashed ? this.props.fallback : this.props.children;
  }
}
