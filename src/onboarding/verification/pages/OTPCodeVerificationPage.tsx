import { useRef, useState } from 'react';

import { navigate, usePageHandle, usePageParams } from '#core/navigation';
import {
  type CodeVerificationState,
  getOTPCodeVerificationInstructions,
  OTPCodeVerification,
  type OTPCodeVerificationHandle,
  OTPVerificationSubmit,
} from '#identity/verification';
import { OOBEPageContainer } from '#onboarding/frame';
import { logFailure, oobeNavigateWhenOnline } from '#onboarding/progress';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';

import { verificationDurations } from '../durations';
import { completePrivacyVerification } from '../step/completePrivacyVerification';
import { getInitialUserSession, goToLockout } from '../step/moves';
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
  const entry = useRef<OTPCodeVerificationHandle>(null);
  const [initialUserSession] = useState(getInitialUserSession);
  const [codeVerificationState, setCodeVerificationState] = useState<CodeVerificationState>('IDLE');
  const [isWaiting, setIsWaiting] = useState(false);
  const progress = { claimVerificationType, codeVerificationState };

  function verifyLater() {
    setIsWaiting(true);
    skipPrivacyVerification(PAGE, page, person)
      .catch(logFailure('Putting verification off'))
      .finally(() => setIsWaiting(false));
  }

  function signUpAgain() {
    const params = { OTPSignUp_selectedPerson: person };
    void oobeNavigateWhenOnline(page, PAGE, 'OTPSignUp', { type: 'Replace' }, params);
  }

  return (
    <OOBEPageContainer
      title={getString('profile_otp_title')}
      description={getOTPCodeVerificationInstructions(progress)}
      debugButton={<OTPCodeVerificationDebugButton selectedPerson={person} />}
      renderFooter={() => (
        <OTPVerificationSubmit
          codeVerificationState={codeVerificationState}
          disabled={isWaiting}
          onSubmitPressed={() => entry.current?.onSubmitPressed()}
        />
      )}
    >
      <OTPCodeVerification
        {...progress}
        {...otpAnalytics}
        ref={entry}
        signInState="SignedOut"
        selectedPersonId={person.id}
        initialUserSession={initialUserSession}
        allowVerifyLater={allowVerifyLater}
        isWaitingVerifyLater={isWaiting}
        showSuccessCheckmark
        onCodeVerificationStateUpdate={setCodeVerificationState}
        onChallengeSuccessfulHandler={() => completePrivacyVerification(PAGE, page, person)}
        onFailedAllChallengeAttemptsHandler={() => void goToLockout(PAGE, page)}
        onVerifyLaterHandler={verifyLater}
        onSignUpExpired={signUpAgain}
        onChallengeUserNotFoundHook={signUpAgain}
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
