import { privacyLocalization } from '#identity/privacy-common';
import { NetworkOfflinePicture } from '#ui/icons';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';
import { commonStrings } from '#ui/strings';

export const PrivacyErrorView = ({ onPress }: { onPress: () => void }) => (
  <RivuzeFullPageErrorMessage
    title={privacyLocalization.getString('privacy_error_view_title')}
    text={privacyLocalization.getString('privacy_error_view_message')}
    onPressTryAgain={onPress}
  />
);

/** Shows that there's no network. `message` says why it's needed. */
export const PrivacyOfflineView = (props: { message: string; onPress: () => void }) => (
  <PageMessage
    role="alert"
    picture={NetworkOfflinePicture}
    title={commonStrings.getString('no_internet_connection')}
    text={props.message}
    action={{
      title: commonStrings.getString('try_again'),
      onPress: props.onPress,
      testID: 'offlineViewButton',
    }}
  />
);
