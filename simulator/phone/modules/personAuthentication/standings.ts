import { LOCKOUT_MS } from './challenges';
import { changeIdentity } from './changeIdentity';
import { isLockedOut } from './checks';
import { identityOf, mainClaimOf, type Identity } from './identities';
import { endPersonSession, personSession } from './personSession';

export const STANDINGS = [
  'verified',
  'opted out',
  'never signed up',
  'sign-up pending',
  'sign-up expired',
  'locked out',
  'PIN',
  'PIN without a claim',
  'PIN opted out',
] as const;

export type Standing = (typeof STANDINGS)[number];

export const SIGN_UP_LIFETIME_MS = 15 * 60 * 1000;

/**
 * The identity for a standing. A person who needs a claim keeps theirs, or gets a made-up address.
 */
function identityFor(personId: string, standing: Standing): Identity {
  const known = identityOf(personId);
  const madeUp = { type: 'unverified_kms_email', value: `${personId}@example.com` } as const;
  const claim = mainClaimOf(known) ?? madeUp;
  const claims = { ...known.claims, [claim.type]: claim.value };
  const now = Date.now();

  const identities: Record<Standing, Identity> = {
    verified: { verification: 'OTP_VERIFIED', claims },
    'opted out': { verification: 'OTP_OPT_OUT', claims: {} },
    'never signed up': { claims: {} },
    'sign-up pending': { claims: {}, signUp: { claim, expiresAt: now + SIGN_UP_LIFETIME_MS } },
    'sign-up expired': { claims: {}, signUp: { claim, expiresAt: now } },
    'locked out': { verification: 'OTP_VERIFIED', claims, lockedUntil: now + LOCKOUT_MS },
    PIN: { verification: 'PCA_PIN_VERIFIED', claims },
    'PIN without a claim': { verification: 'PCA_PIN_VERIFIED', claims: {} },
    'PIN opted out': { verification: 'PCA_PIN_OPT_OUT', claims: {} },
  };
  return identities[standing];
}

export function setStanding(personId: string, standing: Standing): void {
  const identity = identityFor(personId, standing);
  if (!identity.verification && personSession()?.personId === personId) endPersonSession();

  const { verification, claims, signUp, claimEdit, lockedUntil } = identity;
  changeIdentity(personId, { verification, claims, signUp, claimEdit, lockedUntil });
}

export function standingOf(personId: string): Standing {
  const identity = identityOf(personId);
  const { signUp, verification } = identity;
  const hasClaim = mainClaimOf(identity) !== undefined;

  if (isLockedOut(personId)) return 'locked out';
  if (signUp) return signUp.expiresAt > Date.now() ? 'sign-up pending' : 'sign-up expired';
  if (!verification) return 'never signed up';
  if (verification === 'PCA_PIN_VERIFIED') return hasClaim ? 'PIN' : 'PIN without a claim';
  if (verification === 'PCA_PIN_OPT_OUT') return 'PIN opted out';
  return hasClaim ? 'verified' : 'opted out';
}
