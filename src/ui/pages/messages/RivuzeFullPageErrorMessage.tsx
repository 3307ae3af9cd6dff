import { useState } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import { PageMessage } from '#ui/first-view';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { useTellsNoInternet } from '#ui/toasts';

import { getString } from '../strings';

/** The texts for a missing network, which are the same everywhere. */
const CONNECTION_ERROR = {
  picture: NetworkOfflinePicture,
  title: commonStrings.getString('no_internet_connection'),
  text: commonStrings.getString('no_internet_connection_help'),
};

export type NetworkErrorType = 'GenericError' | 'ConnectionError';

interface RivuzeFullPageErrorMessageProps {
  /** The kind of error. By default, it depends on whether the phone has a network. */
  networkErrorType?: NetworkErrorType;
  /** The size. "Small" leaves the picture out, for a part of a page. */
  pageSizeType?: 'Normal' | 'Small';
  /** A title that replaces the general one. For a missing network, that stays. */
  title?: string;
  text?: string;
  onPressTryAgain?: () => void;
  testID?: string;
}

/**
 * Whether the phone was offline at the failure. This stays until the next attempt, even if the
 * network is back.
 */
function useWasOffline() {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const [wasOffline, setWasOffline] = useState(isOffline);
  if (isOffline && !wasOffline) setWasOffline(true);
  return { wasOffline, lookAgain: () => setWasOffline(isOffline) };
}

/** A message that replaces content which can't be shown, inside its page's layout. */
export function RivuzeFullPageErrorMessage({
  networkErrorType,
  pageSizeType = 'Normal',
  title = getString('generic_error_title'),
  text = getString('generic_error_message'),
  onPressTryAgain,
  testID,
}: RivuzeFullPageErrorMessageProps) {
  const { wasOffline, lookAgain } = useWasOffline();
  const errorType = networkErrorType ?? (wasOffline ? 'ConnectionError' : 'GenericError');
  const { picture, ...texts } =
    errorType === 'ConnectionError' ? CONNECTION_ERROR : { picture: ErrorPicture, title, text };
  useTellsNoInternet(errorType === 'ConnectionError');

  return (
    <PageMessage
      role="alert"
      picture={pageSizeType === 'Normal' ? picture : undefined}
      {...texts}
      testID={testID}
      action={
        onPressTryAgain && {
          title: commonStrings.getString('try_again'),
          onPress() {
            lookAgain();
            onPressTryAgain();
          },
        }
      }
    />
  );
}
