import { useState } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import { PageMessage } from '#ui/first-view';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { useTellsNoInternet } from '#ui/toasts';

import { getString } from '../strings';

/** Told in the same words everywhere. */
const CONNECTION_ERROR = {
  picture: NetworkOfflinePicture,
  title: commonStrings.getString('no_internet_connection'),
  text: commonStrings.getString('no_internet_connection_help'),
};

export type NetworkErrorType = 'GenericError' | 'ConnectionError';

interface RivuzeFullPageErrorMessageProps {
  /** Whether the phone has a network, unless given. */
  networkErrorType?: NetworkErrorType;
  /** "Small" leaves the picture out, for a part of a page. */
  pageSizeType?: 'Normal' | 'Small';
  /** Where the texts would say too little. A missing network keeps its own. */
  title?: string;
  text?: string;
  onPressTryAgain?: () => void;
  testID?: string;
}

/** The reason of a failure stays, though the network may be back, until it's tried again. */
function useWasOffline() {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const [wasOffline, setWasOffline] = useState(isOffline);
  if (isOffline && !wasOffline) setWasOffline(true);
  return { wasOffline, lookAgain: () => setWasOffline(isOffline) };
}

/** In place of content that can't be shown, inside its page's scaffold. */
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
