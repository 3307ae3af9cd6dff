/*
 * Keeps the sign-in as a small state machine: the step says what to show, and isWaiting is true
 * while a request runs. Starting looks up the current person and tries to sign in, which leads to
 * the code step, straight to onSignedIn, or to the claim step if the person has to sign up. A
 * sign-up encrypts the claim, registers it and then goes through the same sign-in. Failures of the
 * start are handled here, while those of a sign-up go to the caller, which has to pass them to
 * handleSignUpFailure.
 */
import { useState } from 'react';

import { type ClaimVerificationType, isClientNetworkError } from '#identity/verification';
import {
  DuplicateClaimException,
  hasSentCode,
  type IdenzaUser,
  InvalidClaimException,
  InvalidClaimForNotificationException,
  PersonAuthentication,
  Persons,
  type PrivacyClaimType,
  signInPastExpiredSignUp,
  UserLockoutException,
  UsernameExistsException,
  UserNotFoundException,
  UserNotSignedInException,
  UserSignUpExpiredException,
} from '#platform/persons';

import { getString } from '../../strings';
import { showNetworkErrorToast, showPrivacyToast } from '../../toasts';
import { handleErrorMetricsRecording, verificationInfoMetricRecorder } from './metrics';
import { verifyInfoAnalytics } from './verifyInfoAnalytics';

/**
 * Each variant carries what its step needs, so the code step can't be set without the session that
 * the code belongs to.
 */
type Step =
  | { name: 'start' }
  | { name: 'claim'; personId: string }
  | { name: 'code'; session: IdenzaUser; sentTo: ClaimVerificationType }
  | { name: 'lockedOut' };

const { decorateAsync } = verificationInfoMetricRecorder;

function showSignInErrorToast() {
  const text = getString('profile_sign_in_error_message');
  showPrivacyToast('error', 'verification_info_sign_in_error_toast', text);
}

/**
 * Opens a session for a person without one. The service's answer decides which steps are needed.
 */
export function useIdentitySignIn(onSignedIn: () => void) {
  const [step, setStep] = useState<Step>({ name: 'start' });
  const [isWaiting, setIsWaiting] = useState(false);

  async function signIn(personId: string, sentTo: ClaimVerificationType) {
    const result = await signInPastExpiredSignUp(personId);
    if (hasSentCode(result)) {
      setStep({ name: 'code', session: result.idenzaUser, sentTo });
    } else {
      // No code was sent, so there's nothing to enter. The challenge has to be answered before
      // onSignedIn runs, and a failure here keeps it from running.
      await PersonAuthentication.respondToChallengePrivacyOptOut(result.idenzaUser);
      onSignedIn();
    }
  }

  async function signInOrAskForClaim() {
    const personId = await Persons.getCurrentPersonId();
    if (!personId) throw new UserNotSignedInException('Nobody is the current person.');
    try {
      // Nothing tells at this point where a code would go. After a sign-up, the caller passes it
      // in.
      await signIn(personId, 'UNKNOWN');
    } catch (error) {
      // Just these two errors lead to the claim step. Others, such as a lockout or a lost
      // connection, are thrown on and end in handleFailure.
      const hasToSignUp =
        error instanceof UserNotFoundException || error instanceof UserSignUpExpiredException;
      if (!hasToSignUp) throw error;
      setStep({ name: 'claim', personId });
    }
  }

  function handleFailure(error: unknown) {
    if (error instanceof UserLockoutException) {
      setStep({ name: 'lockedOut' });
    } else if (isClientNetworkError(error)) {
      showNetworkErrorToast();
    } else {
      verifyInfoAnalytics.trackClaimConfirmationGenericError(error);
      showSignInErrorToast();
    }
  }

  /** If the address or number is taken or malformed, the form explains that itself. */
  function handleSignUpFailure(error: unknown, claimType: PrivacyClaimType) {
    // Recorded before the cases are told apart, so each failure that's passed in counts towards
    // SignUp.
    handleErrorMetricsRecording('SignUp', error);

    if (error instanceof DuplicateClaimException) {
      verifyInfoAnalytics.trackClaimConfirmationDuplicateClaimException();
    } else if (error instanceof InvalidClaimException) {
      verifyInfoAnalytics.trackInvalidClaim(claimType);
    } else if (error instanceof InvalidClaimForNotificationException) {
      verifyInfoAnalytics.trackClaimConfirmationInvalidClaimAfterLocking();
      const text = getString('profile_sign_up_invalid_claim_after_locking');
      showPrivacyToast('error', 'verification_info_unreachable_claim_toast', text);
    } else if (error instanceof UsernameExistsException) {
      verifyInfoAnalytics.trackClaimConfirmationUserExistsError();
      showSignInErrorToast();
      // From the start step, the next press tries to sign in before it asks for a claim again.
      setStep({ name: 'start' });
    } else {
      handleFailure(error);
    }
  }

  // The flag is cleared after success and failure alike. A rejection still passes through, so the
  // caller has to deal with it.
  async function waitFor(work: Promise<void>) {
    setIsWaiting(true);
    await work.finally(() => setIsWaiting(false));
  }

  async function signUpAndIn(
    personId: string,
    claimType: PrivacyClaimType,
    sentTo: ClaimVerificationType,
    encryption: Promise<string>,
  ) {
    // The encryption is already under way when its promise arrives, and the function around it
    // only gives the metric something to call. If it rejects, no sign-up is sent.
    const encryptedClaim = await decorateAsync('EncryptClaim')(() => encryption)();
    await decorateAsync('SignUp')(PersonAuthentication.signUp)(personId, encryptedClaim, claimType);
    await signIn(personId, sentTo);
  }

  return {
    step,
    isWaiting,
    start: () => void waitFor(signInOrAskForClaim()).catch(handleFailure),
    signUp: (...claim: Parameters<typeof signUpAndIn>) => waitFor(signUpAndIn(...claim)),
    handleSignUpFailure,
    startAgain: () => setStep({ name: 'start' }),
    lockOut: () => setStep({ name: 'lockedOut' }),
  };
}

export type IdentitySignIn = ReturnType<typeof useIdentitySignIn>;
