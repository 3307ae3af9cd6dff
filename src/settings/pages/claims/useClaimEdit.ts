import { useState } from 'react';
import { Keyboard } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { useIdentityProof } from '#identity/privacy-common';
import {
  ClaimEditAuthentication,
  type ClaimValidationResult,
  getClaimValidator,
} from '#identity/verification';
import {
  DuplicateClaimException,
  InvalidClaimException,
  NetworkError,
  PersonAuthentication,
  Persons,
  type PrivacyClaimType,
  UserLockoutException,
  UserNotSignedInException,
} from '#platform/persons';

import type { ClaimType } from './claimConfigs';
import { logClaimStep } from './claimEditAnalytics';
import { claimToasts } from './claimToasts';

type Status = 'typing' | 'invalid' | 'confirming' | 'proving' | 'sending' | 'duplicate';

async function sendCodeTo(claim: ClaimValidationResult, claimType: PrivacyClaimType) {
  const personId = await Persons.getCurrentPersonId();
  if (!personId) throw new UserNotSignedInException('Nobody is the current person.');

  const encryptedClaim = await PersonAuthentication.encryptClaim(personId, claim.normalized);
  const { idenzaUser } = await ClaimEditAuthentication.initiateClaimEdit(
    personId,
    claimType,
    encryptedClaim,
  );
  return { personId, session: idenzaUser, encryptedClaim };
}

/** Handles a new claim, from typing it until its code has been sent. */
export function useClaimEdit(claimType: ClaimType, privacyClaimType: PrivacyClaimType) {
  const page = usePageHandle();
  const prove = useIdentityProof();
  const [text, setText] = useState('');
  const [status, setStatus] = useState<Status>('typing');
  const claim = getClaimValidator(privacyClaimType)(text);
  const isBusy = status === 'proving' || status === 'sending';

  function type(typed: string) {
    if (isBusy) return;
    setText(typed);
    setStatus('typing');
  }

  function submit() {
    if (isBusy) return;
    Keyboard.dismiss();
    logClaimStep(claimType, 'submitClicked');
    if (!claim) logClaimStep(claimType, 'invalidClaimInput');
    setStatus(claim ? 'confirming' : 'invalid');
  }

  function handleFailure(error: unknown): Status {
    if (error instanceof DuplicateClaimException) {
      logClaimStep(claimType, 'existingClaimError');
      return 'duplicate';
    }
    if (error instanceof NetworkError) {
      logClaimStep(claimType, 'editNetworkError');
      claimToasts.networkError();
    } else if (error instanceof UserLockoutException) {
      logClaimStep(claimType, 'editLockout');
      if (page.isFocused()) page.replace('ClaimEditTooManyAttemptsPage', { claimType });
    } else {
      logClaimStep(claimType, 'editError', error);
      if (error instanceof InvalidClaimException) return 'invalid';
      claimToasts.unhandledError(error);
    }
    return 'typing';
  }

  async function confirm() {
    // The sheet can still be pressed while it slides out. A second code would make the first one
    // invalid.
    if (status !== 'confirming' || !claim) return;
    setStatus('proving');
    logClaimStep(claimType, 'submitYesClicked');
    try {
      // This needs a proof of identity, as anybody who changes the address for codes could pretend
      // to be the person.
      if (!(await prove())) {
        setStatus('typing');
        return;
      }
      setStatus('sending');
      const sent = await sendCodeTo(claim, privacyClaimType);
      logClaimStep(claimType, 'claimUpdated');
      if (page.isFocused()) page.navigate('ClaimEditVerifyPage', { claimType, ...sent });
      setStatus('typing');
    } catch (error) {
      setStatus(handleFailure(error));
    }
  }

  return {
    text,
    formattedClaim: claim?.formatted ?? text,
    status,
    type,
    submit,
    confirm,
    closeSheet: () => setStatus((now) => (now === 'proving' || now === 'sending' ? now : 'typing')),
  };
}
