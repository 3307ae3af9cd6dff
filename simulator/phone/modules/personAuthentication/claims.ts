import { Base64 } from 'js-base64';

import type { PrivacyClaimType } from '#native';

import { failure } from './checks';
import { isClaimOfAnother, type Claim } from './identities';

const FORMS: Record<PrivacyClaimType, RegExp> = {
  unverified_kms_email: /^[^\s@]+@[^\s@]+\.[^\s@]+$/,
  unverified_kms_phone: /^\+1[2-9]\d{9}$/,
};

const sealOf = (personId: string) => `simulated-claim:${personId}:`;

export const encryptClaim = (personId: string, value: string) =>
  sealOf(personId) + Base64.encode(value);

/**
 * Checks a claim. Refuses one that is unencrypted, encrypted for another person, malformed or
 * taken.
 */
export function acceptClaim(personId: string, type: PrivacyClaimType, encrypted: string): Claim {
  const seal = sealOf(personId);
  const value = encrypted.startsWith(seal) ? Base64.decode(encrypted.slice(seal.length)) : '';
  if (!FORMS[type].test(value)) throw failure('INVALID_CLAIM');
  if (isClaimOfAnother(personId, { type, value })) throw failure('DUPLICATE_CLAIM');
  return { type, value };
}
