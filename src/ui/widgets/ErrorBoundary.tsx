import { Component, type ReactNode } from 'react';
import { captureException } from '@/platform/crashReports';

interface ErrorBoundaryProps {
  /** Drawn in place of what has failed. `retry` draws that anew. */
  drawFailure: (retry: () => void) => ReactNode;
  children?: ReactNode;
}

/** Keeps an error that is thrown while its content is drawn from taking everything around it away. */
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
