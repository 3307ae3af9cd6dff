import { useStoreSelector } from '#core/store';
import { useIdentityProof } from '#identity/privacy-common';

import { PrivacyRequestPage } from '../parts/PrivacyRequestPage';
import { DeletionPicture } from '../pictures';
import { privacyActions } from '../requests/privacyActions';
import { getString } from '../strings';

export default function ProfileDeletionPage() {
  const prove = useIdentityProof();
  const request = useStoreSelector((state) => state.privacyDomain?.profileDeletion);

  return (
    <PrivacyRequestPage
      pageTitle={getString('privacy_profile_deletion_page_title')}
      title={getString('privacy_profile_deletion_title')}
      text={getString('privacy_profile_deletion_text')}
      picture={DeletionPicture}
      buttonTitle={getString('privacy_health_data_page_delete_section_button_text')}
      errorMessage={getString('privacy_deletion_error_message')}
      request={request}
      clearRequest={privacyActions.clearProfileDeletion}
      prove={prove}
      onConfirm={privacyActions.deleteProfile}
    />
  );
}
