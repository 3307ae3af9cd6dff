import { useState } from 'react';

import { navigate, usePageHandle, usePageParams } from '#core/navigation';
import { OTPCodeVerification, OTPVerificationSubmit, useCodeEntry } from '#identity/verification';
import { OOBEPageContainer } from '#onboarding/frame';
import { logFailure } from '#onboarding/progress';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';

import { verificationDurations } from '../durations';
import { completePrivacyVerification } from '../step/completePrivacyVerification';
import { initiatePrivacyVerification } from '../step/initiatePrivacyVerification';
import { getInitialUserSession, goToLockout } from '../step/moves';
import { usesPin } from '../step/pinSetup';
import { skipPrivacyVerification } from '../step/skipPrivacyVerification';
import { getString } from '../strings';
import { otpAnalytics } from '../telemetry/otpAnalytics';
import { OTPCodeVerificationDebugButton } from './OTPCodeVerificationDebugButton';

const PAGE = 'OTPVerify';

export function OTPCodeVerificationPage() {
  const page = usePageHandle();
  const {
    OTPVerify_selectedPerson: person,
    OTPVerify_allowVerifyLater: allowVerifyLater,
    OTPVerify_pageVerificationType: claimVerificationType,
  } = usePageParams<typeof PAGE>();
  const [initialUserSession] = useState(getInitialUserSession);
  const [isWaiting, setIsWaiting] = useState(false);
  const { instructions, entryProps, submitProps } = useCodeEntry(claimVerificationType);

  function verifyLater() {
    setIsWaiting(true);
    skipPrivacyVerification(PAGE, page, person)
      .catch(logFailure('Putting verification off'))
      .finally(() => setIsWaiting(false));
  }

  /** Starts again, as on the last profile page, so that people with a PIN are asked for it. */
  async function signUpAgain() {
    const mayUsePin = await usesPin();
    if (!page.isFocused()) return;
    await initiatePrivacyVerification(PAGE, page, person, mayUsePin).catch(
      logFailure('Signing up again'),
    );
  }

  return (
    <OOBEPageContainer
      title={getString('profile_otp_title')}
      description={instructions}
      debugButton={<OTPCodeVerificationDebugButton selectedPerson={person} />}
      renderFooter={() => <OTPVerificationSubmit {...submitProps} disabled={isWaiting} />}
    >
      <OTPCodeVerification
        {...entryProps}
        {...otpAnalytics}
        signInState="SignedOut"
        selectedPersonId={person.id}
        initialUserSession={initialUserSession}
        allowVerifyLater={allowVerifyLater}
        isWaitingVerifyLater={isWaiting}
        showSuccessCheckmark
        onChallengeSuccessfulHandler={() => completePrivacyVerification(PAGE, page, person)}
        onFailedAllChallengeAttemptsHandler={() => void goToLockout(PAGE, page)}
        onVerifyLaterHandler={verifyLater}
        onSignUpExpired={() => void signUpAgain()}
        onChallengeUserNotFoundHook={() => void signUpAgain()}
        onNavigateToHelpPageHandler={() => navigate('SettingsHelpPage')}
      />
      <RivuzeLoadingSpinnerModal
        opaque
        visible={isWaiting}
        delay={verificationDurations.spinnerDelay}
      />
    </OOBEPageContainer>
  );
}
