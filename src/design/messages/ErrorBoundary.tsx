import { Component, type ErrorInfo, type ReactNode } from 'react';
import { CrashReportService } from '../../services/trackers/CrashReportService';
import { LoadError } from './LoadError';

interface ErrorBoundaryProps {
  /** Gets the function that draws the content anew. A `LoadError` when absent. */
  renderError?: (retry: () => void) => ReactNode;
  children?: ReactNode;
}

/** What cannot be drawn is reported, and leaves a message in its place. Else the whole app would go. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    CrashReportService.sendCrashReport(error, componentStack);
  }

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { renderError = retry => <LoadError onReload={retry} />, children } = this.props;
    return this.state.hasFailed ? renderError(this.retry) : children;
  }
}
