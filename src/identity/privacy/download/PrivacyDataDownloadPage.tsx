import { usePageHandle } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { privacyLocalization, useIdentityProof } from '#identity/privacy-common';

import { PrivacyRequestPage } from '../parts/PrivacyRequestPage';
import { DownloadPicture } from '../pictures';
import { privacyActions } from '../requests/privacyActions';
import { getString } from '../strings';

export default function PrivacyDataDownloadPage() {
  const page = usePageHandle();
  const prove = useIdentityProof();
  const request = useStoreSelector((state) => state.privacyDomain?.dataDownloadRequest);

  async function onConfirm() {
    await privacyActions.requestDataDownload();
    page.replace('PrivacyDataDownloadSuccessPage');
  }

  return (
    <PrivacyRequestPage
      pageTitle={getString('privacy_data_download_page_title')}
      title={getString('privacy_data_download_title')}
      text={getString('privacy_data_download_text')}
      picture={DownloadPicture}
      buttonTitle={getString('privacy_data_download_button_text')}
      errorMessage={privacyLocalization.getString(
        'privacy_health_data_dds_generic_download_request_error',
      )}
      request={request}
      clearRequest={privacyActions.clearDataDownloadRequest}
      // Somebody who'd only need a code doesn't have to prove anything, as the copy is sent to the
      // account's owner.
      prove={() => prove('code')}
      onConfirm={onConfirm}
    />
  );
}
