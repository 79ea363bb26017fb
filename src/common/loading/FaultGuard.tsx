import { Component, type ReactNode } from 'react';

interface FaultGuardProps {
  children: ReactNode;
  /** What is shown in place of children that could not be drawn. */
  renderFault: (retry: () => void) => ReactNode;
}

/** Keeps a fault in its children from taking along what is drawn beside them. */
export class FaultGuard extends Component<FaultGuardProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    return this.state.hasFailed
      ? this.props.renderFault(() => this.setState({ hasFailed: false }))
      : this.props.children;
  }
}
