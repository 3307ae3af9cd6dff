import { Component, type ComponentType, type PropsWithChildren } from 'react';

import { describeError, toError } from '#platform/utilities';

import { log } from '../log';
import type { PageErrorViewProps } from './PageFallbacks';

type Props = PropsWithChildren<{
  pageName: string;
  ErrorView?: ComponentType<PageErrorViewProps>;
}>;

interface State {
  error?: Error;
}

/** Catches the failure of one page, so that the rest of the application goes on. */
export class PageErrorBoundary extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError(thrown: unknown): State {
    return { error: toError(thrown) };
  }

  override componentDidCatch(thrown: unknown) {
    log.error(`The page ${this.props.pageName} failed: ${describeError(thrown)}`);
  }

  override render() {
    const { ErrorView, children } = this.props;
    const { error } = this.state;
    if (!error) return children;
    if (!ErrorView) throw error;
    return <ErrorView error={error} retry={() => this.setState({ error: undefined })} />;
  }
}
