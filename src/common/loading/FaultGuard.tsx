import { Component, type ReactNode } from 'react';

interface FaultGuardProps {
  children: ReactNode;
  /** What is shown in place of children that could not be drawn. */
  renderFault: (retry: () => void) => ReactNode;
  onFault?: () => void;
  /** A fault is forgotten when this changes. */
  opening?: unknown;
}

interface FaultGuardState {
  hasFailed: boolean;
  opening?: unknown;
}

/** Catches an error that its children throw while they are drawn, so that the views beside them stay. */
export class FaultGuard extends Component<FaultGuardProps, FaultGuardState> {
  state: FaultGuardState = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ opening }: FaultGuardProps, state: FaultGuardState) {
    return opening === state.opening ? null : { opening, hasFailed: false };
  }

  componentDidCatch() {
    this.props.onFault?.();
  }

  render() {
    return this.state.hasFailed
      ? this.props.renderFault(() => this.setState({ hasFailed: false }))
      : this.props.children;
  }
}
