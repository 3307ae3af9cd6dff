import { useSystemBack } from '#core/navigation';
import { HourglassPicture, otpLocalization } from '#identity/verification';
import { Centered, OOBEPageContainer, SignOutContainer } from '#onboarding/frame';
import { sendAppDomainLogEvent } from '#platform/analytics';

import { getString } from '../strings';

/** Says that there were too many attempts. The only way on is to sign out. */
export function OTPTooManyAttemptsPage() {
  useSystemBack(() => {});

  return (
    <OOBEPageContainer
      hideHeaderLeft
      title={otpLocalization.getString('profile_otp_failed_attempts_title')}
      description={getString('profile_otp_failed_attempts_signed_out_instructions')}
      renderFooter={() => (
        <SignOutContainer onSignOut={() => sendAppDomainLogEvent('pg_pl__sign_out')} />
      )}
    >
      <Centered>
        <HourglassPicture />
      </Centered>
    </OOBEPageContainer>
  );
}
