import { Component, type ErrorInfo, type PropsWithChildren } from 'react';

import { toError } from '#platform/utilities';

type Props = PropsWithChildren<{
  /** What the children are drawn from. When this changes, children that failed are tried again. */
  source: unknown;
  /** An error that this throws goes on to the next boundary. */
  onError: (error: Error, componentStack: string) => void;
}>;

interface State {
  source: unknown;
  hasFailed: boolean;
}

/** Children that throw while they are drawn take no room, and their neighbours stay. */
export class RenderGuard extends Component<Props, State> {
  override state: State = { source: this.props.source, hasFailed: false };

  static getDerivedStateFromProps({ source }: Props, state: State): State | null {
    return source === state.source ? null : { source, hasFailed: false };
  }

  static getDerivedStateFromError(): Partial<State> {
    return { hasFailed: true };
  }

  override componentDidCatch(thrown: unknown, { componentStack }: ErrorInfo) {
    this.props.onError(toError(thrown), componentStack ?? '');
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
