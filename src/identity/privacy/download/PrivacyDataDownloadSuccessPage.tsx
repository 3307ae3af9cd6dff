import { navigate } from '#core/navigation';
import { privacyTrackAnalytics } from '#identity/privacy-common';

import { PrivacyContentWithButton } from '../parts/PrivacyContentWithButton';
import { PrivacySuccess } from '../parts/PrivacyMessage';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { getString } from '../strings';

const goBackToSettings = () => navigate('SettingsPage', {}, { shouldClearBackstack: true });

function PrivacyDataDownloadSuccessPage() {
  return (
    <PrivacyPageContainer
      pageTitle={getString('privacy_data_download_success_page_title')}
      onHeaderLeftArrowPressed={goBackToSettings}
    >
      <PrivacyContentWithButton
        buttonTitle={getString('privacy_data_download_success_button_text')}
        onButtonClick={goBackToSettings}
      >
        <PrivacySuccess
          title={getString('privacy_data_download_success_title')}
          message={getString('privacy_data_download_success_description')}
        />
      </PrivacyContentWithButton>
    </PrivacyPageContainer>
  );
}

export default privacyTrackAnalytics('virno_download_data_all_success')(
  PrivacyDataDownloadSuccessPage,
);
