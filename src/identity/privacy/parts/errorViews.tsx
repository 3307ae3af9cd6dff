import { privacyLocalization } from '#identity/privacy-common';
import { ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { commonStrings } from '#ui/strings';

import { PrivacyContentWithButton } from './PrivacyContentWithButton';
import { PrivacyOutcome } from './PrivacyMessage';

const { getString } = privacyLocalization;

export function PrivacyErrorView({ onPress }: { onPress: () => void }) {
  return (
    <PrivacyContentWithButton
      buttonTitle={getString('privacy_offline_view_button_text')}
      onButtonClick={onPress}
    >
      <PrivacyOutcome
        title={getString('privacy_error_view_title')}
        message={getString('privacy_error_view_message')}
      >
        <ErrorPicture testID="errorIconView" />
      </PrivacyOutcome>
    </PrivacyContentWithButton>
  );
}

export function PrivacyOfflineView({ message, onPress }: { message: string; onPress: () => void }) {
  return (
    <PrivacyContentWithButton
      buttonTitle={getString('privacy_offline_view_button_text')}
      onButtonClick={onPress}
      testID="offlineViewButton"
    >
      <PrivacyOutcome title={commonStrings.getString('no_internet_connection')} message={message}>
        <NetworkOfflinePicture />
      </PrivacyOutcome>
    </PrivacyContentWithButton>
  );
}
