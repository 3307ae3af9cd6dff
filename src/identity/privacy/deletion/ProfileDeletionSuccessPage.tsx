import { useSystemBack } from '#core/navigation';
import { privacyTrackAnalytics } from '#identity/privacy-common';
import { RivuzeScrollingChildPage } from '#ui/pages';

import { PrivacyContentWithButton } from '../parts/PrivacyContentWithButton';
import { PrivacySuccess } from '../parts/PrivacyMessage';
import { privacyActions } from '../requests/privacyActions';
import { getString } from '../strings';

function stay() {}

/** Says that everything was deleted. Without a profile, the only way on is to sign out. */
function ProfileDeletionSuccessPage() {
  useSystemBack(stay);

  return (
    <RivuzeScrollingChildPage
      headerMode="Scrolling"
      title={getString('privacy_profile_deletion_success_title')}
    >
      <PrivacyContentWithButton
        buttonTitle={getString('privacy_profile_deletion_success_sign_out_button_text')}
        onButtonClick={privacyActions.signOutAfterDeletion}
      >
        <PrivacySuccess
          title={getString('privacy_profile_deletion_success_heading')}
          message={getString('privacy_profile_deletion_success_text')}
        />
      </PrivacyContentWithButton>
    </RivuzeScrollingChildPage>
  );
}

export default privacyTrackAnalytics('virno_delete_data_all_success')(ProfileDeletionSuccessPage);
