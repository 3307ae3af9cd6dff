/*
 * Chooses an error's picture and texts, by the given type or else by the network status, and hands
 * them to `ErrorMessage` for the layout.
 */
import { useNetworkStatus } from '#platform/utilities';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';

import { getString } from '../strings';
import { ErrorMessage } from './ErrorMessage';

/**
 * `texts` is the first part of two string keys: `generic_error` leads to `generic_error_title` and
 * `generic_error_message`. A new entry needs both strings.
 */
const ERRORS = {
  GenericError: { picture: ErrorPicture, texts: 'generic_error' },
  ConnectionError: { picture: NetworkOfflinePicture, texts: 'connection_error' },
} as const;

export type NetworkErrorType = keyof typeof ERRORS;

interface RivuzeFullPageErrorMessageProps {
  /** Whether the phone has a network, unless given. */
  networkErrorType?: NetworkErrorType;
  /** "Small" leaves the picture out. */
  pageSizeType?: 'Normal' | 'Small';
  onPressTryAgain?: () => void;
  testID?: string;
}

/** In place of a page's content, inside its scaffold. */
export function RivuzeFullPageErrorMessage({
  networkErrorType,
  pageSizeType = 'Normal',
  onPressTryAgain,
  testID,
}: RivuzeFullPageErrorMessageProps) {
  // Only an explicit `false` counts as offline. While the status is missing or undecided, the
  // generic error shows.
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const { picture, texts } =
    ERRORS[networkErrorType ?? (isOffline ? 'ConnectionError' : 'GenericError')];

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
