import type { PrivacyClaimType } from '#platform/persons';
import { toLatinDigits } from '#platform/utilities';

export interface ClaimValidationResult {
  /** The claim as the service needs it. */
  normalized: string;
  /** The claim as people read it. */
  formatted: string;
}

type ClaimValidator = (text: string) => ClaimValidationResult | undefined;

export const EMAIL_MAXIMUM_LENGTH = 50;

const COUNTRY_CODE = '+1';
const PHONE_NUMBER = /^\+1(\d{3})(\d{3})(\d{4})$/;

const PhoneNumberValidator: ClaimValidator = (text) => {
  // This also removes invisible characters, which copied numbers may contain.
  const bare = toLatinDigits(text)
    .replace(/[() .\u00A0\u200E-\u202F-]/g, '')
    .trim();
  const normalized = bare.startsWith(COUNTRY_CODE) ? bare : COUNTRY_CODE + bare;
  if (!PHONE_NUMBER.test(normalized)) return undefined;
  return { normalized, formatted: normalized.replace(PHONE_NUMBER, '+1 ($1) $2-$3') };
};

/** Checks an email address only roughly, as the service checks it again, and the code proves it. */
const EmailValidator: ClaimValidator = (text) => {
  const address = text.trim();
  if (address.length > EMAIL_MAXIMUM_LENGTH || !/^.+@.+\..+$/.test(address)) return undefined;
  return { normalized: address, formatted: address };
};

export function getClaimValidator(claimType: PrivacyClaimType): ClaimValidator {
  if (claimType === 'unverified_kms_phone') return PhoneNumberValidator;
  if (claimType === 'unverified_kms_email') return EmailValidator;
  throw new Error(`Unsupported claimType: ${String(claimType)}`);
}
