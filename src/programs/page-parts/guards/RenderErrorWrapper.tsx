import { Component, type PropsWithChildren } from 'react';

import { describeError } from '#platform/utilities';
import { handleRiDezError } from '#programs/base';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

type Props = PropsWithChildren<{
  /** The name of this part of the page in the log. */
  errorSource: string;
  size?: 'Normal' | 'Small';
}>;

interface State {
  hasFailed: boolean;
}

/** Shows an error if a part of a page can't be drawn. The other parts stay. */
export class RenderErrorWrapper extends Component<Props, State> {
  override state: State = { hasFailed: false };

  static getDerivedStateFromError(): State {
    return { hasFailed: true };
  }

  override componentDidCatch(thrown: unknown) {
    void handleRiDezError({
      internalErrorMessage: `${this.props.errorSource} can't be drawn: ${describeError(thrown)}`,
    });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <RivuzeFullPageErrorMessage
        networkErrorType="GenericError"
        pageSizeType={this.props.size}
        onPressTryAgain={() => this.setState({ hasFailed: false })}
      />
    );
  }
}
