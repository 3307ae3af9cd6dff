/*
 * Picks the message shown under a claim's field, for a text that the validator turned down and for
 * a claim that is already in use.
 */
import type { PrivacyClaimType } from '#platform/persons';

import { getString } from '../strings';
import { EMAIL_MAXIMUM_LENGTH } from './claimValidators';

export function describeInvalidClaim(claimType: PrivacyClaimType, text: string): string {
  if (claimType === 'unverified_kms_phone') {
    return getString('profile_claim_phone_number_input_error_message');
  }
  // Length is tested first, so 51 characters without an "@" get the length message.
  return text.length > EMAIL_MAXIMUM_LENGTH
    ? getString('profile_claim_email_length_error_message')
    : getString('profile_claim_email_input_error_message');
}

export function describeDuplicateClaim(claimType: PrivacyClaimType): string {
  return claimType === 'unverified_kms_phone'
    ? getString('profile_otp_duplicate_claim_error_phone')
    : getString('profile_otp_duplicate_claim_error_email');
}
