import { usePageHandle } from '#core/navigation';
import { identityProof, PinPrestitialLock, requireCurrentPersonId } from '#identity/privacy-common';
import { PcaPersonAuthentication } from '#platform/persons';

import { tellOfFlowFailure } from '../health-data/flows';
import { PrivacyContentWithButton } from '../parts/PrivacyContentWithButton';
import { PrivacyExplanation } from '../parts/PrivacyMessage';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { useSingleRun } from '../parts/useSingleRun';
import { getString } from '../strings';

export default function PrivacyDataDownloadPrestitialPage() {
  const page = usePageHandle();
  const { run } = useSingleRun();

  async function askForPin() {
    const personId = await requireCurrentPersonId();
    if (!(await PcaPersonAuthentication.initiatePinVerification())) return;
    identityProof.give(personId);
    page.replace('PrivacyDataDownloadPage');
  }

  return (
    <PrivacyPageContainer pageTitle={getString('privacy_data_download_page_title')}>
      <PrivacyContentWithButton
        buttonTitle={getString('privacy_data_download_prestitial_button_text')}
        onButtonClick={() => run(askForPin, tellOfFlowFailure)}
      >
        <PrivacyExplanation
          title={getString('privacy_data_download_prestitial_title')}
          text={getString('privacy_data_download_prestitial_text')}
          picture={PinPrestitialLock}
        />
      </PrivacyContentWithButton>
    </PrivacyPageContainer>
  );
}
