import { useState } from 'react';

import { usePageHandle } from '#core/navigation';
import { type ClaimVerificationType, isClientNetworkError } from '#identity/verification';
import { navigateToOobeStart } from '#onboarding/entry';
import { logFailure } from '#onboarding/progress';
import { refreshFeatureTreatments } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';
import {
  DuplicateClaimException,
  InvalidClaimException,
  InvalidClaimForNotificationException,
  type Person,
  PersonAuthentication,
  type PrivacyClaimType,
  UsernameExistsException,
} from '#platform/persons';
import { describeError } from '#platform/utilities';

import { completePrivacyVerification } from '../step/completePrivacyVerification';
import { goToCodePage } from '../step/moves';
import { skipPrivacyVerification } from '../step/skipPrivacyVerification';
import {
  handleErrorMetricsRecording,
  identityPrivacyMetricRecorder as recorder,
} from '../telemetry/metrics';
import { signUpAnalytics } from '../telemetry/signUpAnalytics';
import { showErrorToast, showNetworkErrorToast } from '../toasts';

const PAGE = 'OTPSignUp';

const refreshAllTreatments = createMetrics({ serviceName: 'FeatureGatingService' }).decorateAsync(
  'refreshFeatureTreatmentsOnDebugSkipPrivacy',
  false,
)(() =>
  refreshFeatureTreatments('all').catch((error: unknown) => {
    const message = `Failed to call refreshFeatureTreatments from FGS\n${describeError(error)}`;
    throw new Error(message, { cause: error });
  }),
);

export function useSignUp(person: Person) {
  const page = usePageHandle();
  const [isWaiting, setIsWaiting] = useState(false);
  // Whether this is the only page, as after a sign-up that has expired.
  const standsAlone = () => !page.canGoBack('OobeStartPage');

  function waitFor(work: Promise<void>): Promise<void> {
    setIsWaiting(true);
    return work.finally(() => setIsWaiting(false));
  }

  async function signUp(
    claimType: PrivacyClaimType,
    sentTo: ClaimVerificationType,
    encryption: Promise<string>,
  ) {
    recorder.startLatencyTimer('SignUp');
    signUpAnalytics.trackClaimType(claimType);
    const claim = await recorder.decorateAsync('EncryptClaim', false)(() => encryption)();
    await recorder.decorateAsync('SignUp', false)(PersonAuthentication.signUp)(
      person.id,
      claim,
      claimType,
    );
    const { idenzaUser: session } = await PersonAuthentication.signIn(person.id);
    recorder.stopTimerAndRecordForegroundOnlyLatency('SignUp');
    await goToCodePage(PAGE, page, { person, session, sentTo, allowVerifyLater: true });
  }

  /** If the address or number is taken or malformed, the form explains that itself. */
  function handleFailure(error: unknown, claimType: PrivacyClaimType) {
    handleErrorMetricsRecording('SignUp', error);

    if (isClientNetworkError(error)) {
      showNetworkErrorToast();
    } else if (error instanceof DuplicateClaimException) {
      signUpAnalytics.trackClaimConfirmationDuplicateClaimException();
    } else if (error instanceof InvalidClaimException) {
      signUpAnalytics.trackInvalidClaim(claimType);
    } else if (error instanceof InvalidClaimForNotificationException) {
      signUpAnalytics.trackClaimConfirmationInvalidClaimAfterLocking();
      showErrorToast('privacy_unreachable_claim_toast');
    } else if (error instanceof UsernameExistsException) {
      signUpAnalytics.trackClaimConfirmationUserExistsError();
      showErrorToast('privacy_sign_up_error_toast');
      if (standsAlone()) navigateToOobeStart();
      else page.popToTop();
    } else {
      signUpAnalytics.trackClaimConfirmationGenericError(error);
      showErrorToast('privacy_sign_up_error_toast');
    }
  }

  async function skipForTesting() {
    await refreshAllTreatments();
    await completePrivacyVerification(PAGE, page, person);
  }

  return {
    isWaiting,
    signUp: (...claim: Parameters<typeof signUp>) => waitFor(signUp(...claim)),
    handleFailure,

    verifyLater() {
      signUpAnalytics.trackVerifyLaterConfirmed();
      waitFor(skipPrivacyVerification(PAGE, page, person)).catch(
        signUpAnalytics.trackVerifyLaterError,
      );
    },

    skipForTesting() {
      waitFor(skipForTesting()).catch((error: unknown) => {
        logFailure('Skipping verification')(error);
        showErrorToast('privacy_skip_otp_error_toast');
      });
    },

    goBack() {
      signUpAnalytics.trackBackButtonPressed();
      if (standsAlone()) navigateToOobeStart();
      else page.goBack();
    },
  };
}
