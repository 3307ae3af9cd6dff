import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type PageParams, usePageHandle } from '#core/navigation';
import { hasPin, identityProof, privacyAnalytics } from '#identity/privacy-common';
import { isClientNetworkError } from '#identity/verification';
import {
  hasSentCode,
  type IdenzaUser,
  PcaPersonAuthentication,
  PersonAuthentication,
  signInPastExpiredSignUp,
  type SignInResult,
  UserLockoutException,
  UserNotFoundException,
  UserSignUpExpiredException,
} from '#platform/persons';
import { describeError } from '#platform/utilities';

import { log } from '../log';

type FirstCode =
  | { stage: 'sending' | 'askingForPin' | 'offline' | 'failed' }
  | { stage: 'sent'; session: IdenzaUser };

/** Signs in to send the first code. Undefined for a person who has never completed a sign-up. */
async function signIn(personId: string) {
  try {
    return await signInPastExpiredSignUp(personId);
  } catch (error) {
    if (error instanceof UserNotFoundException || error instanceof UserSignUpExpiredException) {
      return undefined;
    }
    throw error;
  }
}

/** Sends the first code when the page opens, or finds out that there's no address for one. */
export function useFirstCode(params: PageParams['PrivacyOTPCodeVerificationPage']) {
  const { privacyActionType, selectedPersonId } = params;
  const page = usePageHandle();
  const [firstCode, setFirstCode] = useState<FirstCode>({ stage: 'sending' });
  const isSending = useRef(false);

  function goOn() {
    if (privacyActionType === 'DOWNLOAD') {
      page.replace('PrivacyDataDownloadPage');
      return;
    }
    identityProof.give(selectedPersonId);
    if (privacyActionType === 'DELETE') page.replace('ProfileDeletionPage');
    else page.goBack();
  }

  /**
   * Continues with a session, which is needed to know whether the person has a PIN. If they do,
   * they are asked for it too.
   */
  async function goOnWithSession() {
    if (privacyActionType !== 'DOWNLOAD' && (await hasPin())) {
      // The spinner is hidden, as it would cover the phone's PIN dialog.
      setFirstCode((now) => (now.stage === 'sending' ? { stage: 'askingForPin' } : now));
      const isRight = page.isFocused() && (await PcaPersonAuthentication.initiatePinVerification());
      if (!isRight) {
        page.goBack();
        return;
      }
    }
    goOn();
  }

  async function goOnWithoutClaim(optedOut?: IdenzaUser) {
    if (privacyActionType === 'DOWNLOAD') {
      page.replace('PrivacyAddClaimPage', { selectedPersonId });
      return;
    }
    privacyAnalytics.logEvent('virno_delete_all_no_claims_configured');
    if (!optedOut) {
      goOn();
      return;
    }
    await PersonAuthentication.respondToChallengePrivacyOptOut(optedOut);
    await goOnWithSession();
  }

  async function follow(result: SignInResult | undefined) {
    if (!result || !hasSentCode(result)) return goOnWithoutClaim(result?.idenzaUser);
    setFirstCode({ stage: 'sent', session: result.idenzaUser });
  }

  function handleFailure(error: unknown) {
    log.error(`could not send a code: ${describeError(error)}`);
    if (error instanceof UserLockoutException) page.replace('PrivacyOTPTooManyAttemptsPage');
    else setFirstCode({ stage: isClientNetworkError(error) ? 'offline' : 'failed' });
  }

  function send() {
    if (isSending.current) return;
    isSending.current = true;
    void signIn(selectedPersonId)
      .then(follow)
      .catch(handleFailure)
      .finally(() => (isSending.current = false));
  }

  const onOpen = useEffectEvent(send);
  useEffect(() => onOpen(), []);

  function startAgain() {
    setFirstCode({ stage: 'sending' });
    send();
  }

  return { firstCode, startAgain, goOnWithSession };
}
