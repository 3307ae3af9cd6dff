import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';

import { getString } from '../strings';
import { ErrorMessage } from './ErrorMessage';

const ERRORS = {
  GenericError: { picture: ErrorPicture, texts: 'generic_error' },
  ConnectionError: { picture: NetworkOfflinePicture, texts: 'connection_error' },
} as const;

export type NetworkErrorType = keyof typeof ERRORS;

interface RivuzeFullPageErrorMessageProps {
  networkErrorType?: NetworkErrorType;
  /** "Small" leaves the picture out. */
  pageSizeType?: 'Normal' | 'Small';
  onPressTryAgain?: () => void;
  testID?: string;
}

/** In place of a page's content, inside its scaffold. */
export function RivuzeFullPageErrorMessage({
  networkErrorType = 'GenericError',
  pageSizeType = 'Normal',
  onPressTryAgain,
  testID,
}: RivuzeFullPageErrorMessageProps) {
  const { picture, texts } = ERRORS[networkErrorType];

  return (
    <ErrorMessage
      picture={pageSizeType === 'Normal' ? picture : undefined}
      title={getString(`${texts}_title`)}
      message={getString(`${texts}_message`)}
      onTryAgain={onPressTryAgain}
      testID={testID}
    />
  );
}
