import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** What is shown in place of children that could not be drawn. */
  renderFallback: (retry: () => void) => ReactNode;
  onCaughtError?: () => void;
  /** A fault is forgotten when this changes. */
  resetKey?: unknown;
}

interface ErrorBoundaryState {
  hasFailed: boolean;
  resetKey?: unknown;
}

/** Catches an error that its children throw while they are drawn, so that the views beside them stay. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  state: ErrorBoundaryState = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ resetKey }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return resetKey === state.resetKey ? null : { resetKey, hasFailed: false };
  }

  componentDidCatch() {
    this.props.onCaughtError?.();
  }

  render() {
    return this.state.hasFailed
      ? this.props.renderFallback(() => this.setState({ hasFailed: false }))
      : this.props.children;
  }
}
