import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import {
  DuplicateClaimException,
  InvalidClaimException,
  PersonAuthentication,
  type PrivacyClaimType,
} from '#platform/persons';

import type { ClaimVerificationType } from '../code/codeVerification';
import { describeDuplicateClaim, describeInvalidClaim } from './claimTexts';
import { getClaimValidator } from './claimValidators';

export interface ClaimEntryOptions {
  personId: string;
  /** Await the encryption first: its failure is one of the errors that come back below. */
  onProcessConfirmedClaim: (
    claimType: PrivacyClaimType,
    verificationType: ClaimVerificationType,
    encryptedClaim: Promise<string>,
  ) => Promise<void>;
  /** Hears of every failure, also of those that the form explains by itself. */
  onProcessConfirmedClaimException: (error: unknown, claimType: PrivacyClaimType) => void;
  claimConfirmedHook?: () => void;
  invalidClaimHook?: (claimType: PrivacyClaimType) => void;
}

interface ClaimEntry {
  claimType: PrivacyClaimType;
  claimValue: string;
  errorMessage?: string;
  sheet?: 'verifyClaim' | 'duplicateClaim' | 'verifyLater';
}

const VERIFICATION_TYPES = {
  unverified_kms_email: 'EMAIL',
  unverified_kms_phone: 'PHONE',
} as const;

/** A first claim, from typing to the page's sign-up. */
export function useClaimEntry(options: ClaimEntryOptions) {
  const [entry, setEntry] = useState<ClaimEntry>({
    claimType: 'unverified_kms_email',
    claimValue: '',
  });
  const encryption = useRef<Promise<string>>(undefined);
  const isProcessing = useRef(false);

  const { claimType, claimValue } = entry;
  const showSheet = (sheet?: ClaimEntry['sheet']) => setEntry((now) => ({ ...now, sheet }));

  function enter(next: Pick<ClaimEntry, 'claimType' | 'claimValue'>) {
    encryption.current = undefined;
    setEntry(next);
  }

  function submit() {
    if (isProcessing.current) return;
    Keyboard.dismiss();

    const claim = getClaimValidator(claimType)(claimValue);
    if (!claim) {
      setEntry({ ...entry, errorMessage: describeInvalidClaim(claimType, claimValue) });
      options.invalidClaimHook?.(claimType);
      return;
    }

    // It runs while the person reads the sheet. A failure matters only once they confirm.
    encryption.current = PersonAuthentication.encryptClaim(options.personId, claim.normalized);
    encryption.current.catch(() => {});
    setEntry({ claimType, claimValue: claim.formatted, sheet: 'verifyClaim' });
  }

  function explain(error: unknown) {
    const refused = { claimType, claimValue };
    if (error instanceof DuplicateClaimException) {
      const errorMessage = describeDuplicateClaim(claimType);
      setEntry({ ...refused, errorMessage, sheet: 'duplicateClaim' });
    } else if (error instanceof InvalidClaimException) {
      setEntry({ ...refused, errorMessage: describeInvalidClaim(claimType, claimValue) });
    }
  }

  async function confirm() {
    // A second sign-up and sign-in would spoil the first one's code.
    if (isProcessing.current) return;
    isProcessing.current = true;
    try {
      options.claimConfirmedHook?.();
      showSheet();
      if (!encryption.current) {
        throw new Error("Claim encryption hadn't been requested when claim was confirmed");
      }
      const verificationType = VERIFICATION_TYPES[claimType];
      await options.onProcessConfirmedClaim(claimType, verificationType, encryption.current);
    } catch (error) {
      explain(error);
      options.onProcessConfirmedClaimException(error, claimType);
    } finally {
      isProcessing.current = false;
    }
  }

  return { ...entry, enter, submit, confirm, showSheet };
}
