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
  /**
   * Called with the confirmed claim. Wait for its encryption first, as that may fail, and its error
   * is handled below.
   */
  onProcessConfirmedClaim: (
    claimType: PrivacyClaimType,
    verificationType: ClaimVerificationType,
    encryptedClaim: Promise<string>,
  ) => Promise<void>;
  /** Called with every failure, including those that the form explains itself. */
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

/** Handles a first claim, from typing it to the page's sign-up. */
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

    // The encryption starts while the person reads the sheet. Its failure only matters after they
    // have confirmed.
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
    // A second press is ignored, as another sign-in would make the first code invalid.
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
