import { useRef } from 'react';

import { usePageParams, useSystemBack } from '#core/navigation';
import {
  createClaimSubmission,
  PrivacyClaimInputForm,
  type PrivacyClaimInputFormHandle,
  SkipPrivacyButton,
  SubmitClaimForm,
} from '#identity/verification';
import { OOBEPageContainer } from '#onboarding/frame';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';

import { verificationDurations } from '../durations';
import { getString } from '../strings';
import { identityPrivacyDebounceMetricRecorder } from '../telemetry/metrics';
import { signUpAnalytics } from '../telemetry/signUpAnalytics';
import { OTPCodeVerificationDebugButton } from './OTPCodeVerificationDebugButton';
import { useSignUp } from './useSignUp';

const submitClaim = createClaimSubmission(
  identityPrivacyDebounceMetricRecorder,
  signUpAnalytics.trackSubmitClaimClicked,
);

/** Asks for the email address or mobile number of a person who has none yet. */
export function OTPSignUpPage() {
  const { OTPSignUp_selectedPerson: person } = usePageParams<'OTPSignUp'>();
  const flow = useSignUp(person);
  const form = useRef<PrivacyClaimInputFormHandle>(null);
  useSystemBack(flow.goBack);

  function offerToVerifyLater() {
    signUpAnalytics.trackVerifyLaterClicked();
    form.current?.confirmVerifyLater();
  }

  return (
    <OOBEPageContainer
      title={getString('profile_otp_sign_up_title')}
      description={getString('profile_otp_sign_up_description')}
      headerLeft={() => <RivuzeHeaderBackButton onPress={flow.goBack} />}
      debugButton={<OTPCodeVerificationDebugButton selectedPerson={person} />}
      renderFooter={() => (
        <SubmitClaimForm
          disabled={flow.isWaiting}
          onPress={() => void submitClaim(form.current)}
          onSkipVerification={offerToVerifyLater}
        />
      )}
    >
      <PrivacyClaimInputForm
        ref={form}
        personId={person.id}
        allowVerifyLater
        onProcessConfirmedClaim={flow.signUp}
        onProcessConfirmedClaimException={flow.handleFailure}
        verifyLaterConfirmedHook={flow.verifyLater}
        claimConfirmedHook={signUpAnalytics.trackClaimConfirmationAccepted}
        invalidClaimHook={signUpAnalytics.trackInvalidClaim}
        dismissClaimVerificationHook={signUpAnalytics.trackDismissClaimVerification}
        dismissDuplicateClaimModalHook={signUpAnalytics.trackDismissDuplicateClaim}
        dismissVerifyLaterHook={signUpAnalytics.trackDismissVerifyLater}
      />
      <SkipPrivacyButton onSkipSelected={flow.skipForTesting} />
      <RivuzeLoadingSpinnerModal
        opaque
        visible={flow.isWaiting}
        delay={verificationDurations.spinnerDelay}
      />
    </OOBEPageContainer>
  );
}
