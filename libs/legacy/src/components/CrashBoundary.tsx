import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { reportCrash } from '../libs/report-crash';

type Props = PropsWithChildren<{ fallback: ReactNode }>;

/** An error while drawing must not leave the user with an empty screen. */
export class CrashBoundary extends Component<Props, { crashed: boolean }> {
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
