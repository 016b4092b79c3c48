import { Component, type ReactNode } from 'react';
import { captureException } from '@/platform/crashReports';

interface ErrorBoundaryProps {
  /** Renders a replacement for the failed content. `retry` renders the content again. */
  drawFailure: (retry: () => void) => ReactNode;
  children?: ReactNode;
}

/** Catches errors that its content throws while rendering, so that the rest of the app goes on working. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    captureException(error);
  }

  private readonly retry = () => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.drawFailure(this.retry) : this.props.children;
  }
}
