import { useNetworkStatus } from '#platform/utilities';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { commonStrings } from '#ui/strings';

import { getString } from '../strings';
import { PageMessage } from './PageMessage';

const ERRORS = {
  GenericError: {
    picture: ErrorPicture,
    title: getString('generic_error_title'),
    text: getString('generic_error_message'),
  },
  ConnectionError: {
    picture: NetworkOfflinePicture,
    title: commonStrings.getString('no_internet_connection'),
    text: commonStrings.getString('no_internet_connection_help'),
  },
};

export type NetworkErrorType = keyof typeof ERRORS;

interface RivuzeFullPageErrorMessageProps {
  /** Whether the phone has a network, unless given. */
  networkErrorType?: NetworkErrorType;
  /** "Small" leaves the picture out, for a part of a page. */
  pageSizeType?: 'Normal' | 'Small';
  /** Where the texts would say too little. */
  title?: string;
  text?: string;
  onPressTryAgain?: () => void;
  testID?: string;
}

/** In place of content that can't be shown, inside its page's scaffold. */
export function RivuzeFullPageErrorMessage({
  networkErrorType,
  pageSizeType = 'Normal',
  title,
  text,
  onPressTryAgain,
  testID,
}: RivuzeFullPageErrorMessageProps) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const error = ERRORS[networkErrorType ?? (isOffline ? 'ConnectionError' : 'GenericError')];

  return (
    <PageMessage
      role="alert"
      picture={pageSizeType === 'Normal' ? error.picture : undefined}
      title={title ?? error.title}
      text={text ?? error.text}
      testID={testID}
      action={
        onPressTryAgain && {
          title: commonStrings.getString('try_again'),
          onPress: onPressTryAgain,
        }
      }
    />
  );
}
