import { usePageHandle, useSystemBack } from '#core/navigation';
import { privacyTrackAnalytics } from '#identity/privacy-common';
import { SignedInTooManyAttempts } from '#identity/verification';

import { getString } from '../strings';

function PrivacyOTPTooManyAttemptsPage() {
  const { popToTop } = usePageHandle();
  useSystemBack(popToTop);

  return <SignedInTooManyAttempts title={getString('otp_page_title')} onBackPress={popToTop} />;
}

export default privacyTrackAnalytics('virno_privacy_too_many_attempts')(
  PrivacyOTPTooManyAttemptsPage,
);
