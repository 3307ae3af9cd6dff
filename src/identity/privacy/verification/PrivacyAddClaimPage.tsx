import { useRef, useState } from 'react';

import { usePageHandle, usePageParams } from '#core/navigation';
import {
  addClaimAnalytics,
  addClaimDebounceMetricRecorder,
  addClaimMetricRecorder,
  handleErrorMetricsRecording,
  showNetworkErrorToast,
  showToast,
} from '#identity/privacy-common';
import {
  type ClaimVerificationType,
  createClaimSubmission,
  isClientNetworkError,
  PageHeader,
  PrivacyClaimInputForm,
  type PrivacyClaimInputFormHandle,
  SubmitClaimForm,
} from '#identity/verification';
import {
  DuplicateClaimException,
  InvalidClaimException,
  InvalidClaimForNotificationException,
  PersonAuthentication,
  type PrivacyClaimType,
  UserLockoutException,
  UsernameExistsException,
} from '#platform/persons';

import { PrivacyForm } from '../parts/PrivacyContentWithButton';
import { PrivacyDelayedSpinner } from '../parts/PrivacyDelayedSpinner';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { getString } from '../strings';
import { showGeneralErrorToast } from '../toasts';

const { decorateAsync } = addClaimMetricRecorder;

const submit = createClaimSubmission(
  addClaimDebounceMetricRecorder,
  addClaimAnalytics.trackSubmitClaimClicked,
);

/** Signs the person up with an address or number. The code page sends the code. */
function useAddClaim(selectedPersonId: string) {
  const page = usePageHandle();
  const [isWaiting, setIsWaiting] = useState(false);

  const openCodePage = (pageVerificationType: ClaimVerificationType) =>
    page.replace('PrivacyOTPCodeVerificationPage', {
      privacyActionType: 'DOWNLOAD',
      selectedPersonId,
      pageVerificationType,
    });

  async function signUp(
    claimType: PrivacyClaimType,
    sentTo: ClaimVerificationType,
    encryption: Promise<string>,
  ) {
    setIsWaiting(true);
    try {
      const claim = await decorateAsync('EncryptClaim')(() => encryption)();
      await decorateAsync('SignUp')(PersonAuthentication.signUp)(
        selectedPersonId,
        claim,
        claimType,
      );
      openCodePage(sentTo);
    } finally {
      setIsWaiting(false);
    }
  }

  /** If the address or number is taken or malformed, the form explains that itself. */
  function handleFailure(error: unknown, claimType: PrivacyClaimType) {
    handleErrorMetricsRecording('SignUp', error);

    if (error instanceof DuplicateClaimException) {
      addClaimAnalytics.trackClaimConfirmationDuplicateClaimException();
    } else if (error instanceof InvalidClaimException) {
      addClaimAnalytics.trackInvalidClaim(claimType);
    } else if (error instanceof InvalidClaimForNotificationException) {
      addClaimAnalytics.trackClaimConfirmationInvalidClaimAfterLocking();
      showToast('error', 'AddClaimUnreachable', getString('privacy_add_claim_unreachable_message'));
    } else if (error instanceof UsernameExistsException) {
      // The person already has an address or number, and the code is sent there.
      addClaimAnalytics.trackClaimConfirmationUserExistsError();
      openCodePage('UNKNOWN');
    } else if (error instanceof UserLockoutException) {
      page.replace('PrivacyOTPTooManyAttemptsPage');
    } else if (isClientNetworkError(error)) {
      showNetworkErrorToast();
    } else {
      addClaimAnalytics.trackClaimConfirmationGenericError();
      showGeneralErrorToast('AddClaimError', error);
    }
  }

  function leave() {
    addClaimAnalytics.trackBackButtonPressed();
    page.goBack();
  }

  return { isWaiting, signUp, handleFailure, leave };
}

export default function PrivacyAddClaimPage() {
  const { selectedPersonId } = usePageParams<'PrivacyAddClaimPage'>();
  const { isWaiting, signUp, handleFailure, leave } = useAddClaim(selectedPersonId);
  const form = useRef<PrivacyClaimInputFormHandle>(null);

  return (
    <PrivacyPageContainer
      pageTitle={getString('privacy_add_claim_page_title')}
      onHeaderLeftArrowPressed={leave}
    >
      <PrivacyForm
        footer={<SubmitClaimForm disabled={isWaiting} onPress={() => void submit(form.current)} />}
      >
        <PageHeader
          title={getString('privacy_add_claim_title')}
          instructions={getString('privacy_add_claim_text')}
        />
        <PrivacyClaimInputForm
          ref={form}
          personId={selectedPersonId}
          onProcessConfirmedClaim={signUp}
          onProcessConfirmedClaimException={handleFailure}
          invalidClaimHook={addClaimAnalytics.trackInvalidClaim}
          claimConfirmedHook={addClaimAnalytics.trackClaimConfirmationAccepted}
          dismissClaimVerificationHook={addClaimAnalytics.trackDismissClaimVerification}
          dismissDuplicateClaimModalHook={addClaimAnalytics.trackDismissDuplicateClaim}
        />
      </PrivacyForm>
      {isWaiting && <PrivacyDelayedSpinner />}
    </PrivacyPageContainer>
  );
}
