import type { PcaVerificationType, PrivacyClaimType } from '#native';
import { findAccount } from '#simulator/people';
import { simulatedState } from '#simulator/state';

export interface Claim {
  type: PrivacyClaimType;
  value: string;
}

/** The identity pool's record of a person. */
export interface Identity {
  /**
   * The verification type. Unset until the person has opted out, entered a first code or set a PIN
   * up.
   */
  verification?: PcaVerificationType;
  claims: Partial<Record<PrivacyClaimType, string>>;
  /** A sign-up whose code has not been entered. */
  signUp?: { claim: Claim; expiresAt: number };
  /** A change of claim that waits for the next sign-in. */
  claimEdit?: Claim;
  lockedUntil?: number;
}

const NEVER_SIGNED_UP: Identity = { claims: {} };

function verifiedByEmail(accountId: string): Identity {
  const claims = { unverified_kms_email: findAccount(accountId)?.email };
  return { verification: 'OTP_VERIFIED', claims };
}

const identities = simulatedState<Record<string, Identity>>('phone.identities', () => ({
  'person-maya': verifiedByEmail('maya'),
  'person-jonas': verifiedByEmail('jonas'),
}));

export const identityOf = (personId: string) => identities.get()[personId] ?? NEVER_SIGNED_UP;

export function storeIdentity(personId: string, identity: Identity): void {
  identities.update((all) => ({ ...all, [personId]: identity }));
}

/** The claim to which a sign-in sends its code. */
export function mainClaimOf({ claims }: Identity): Claim | undefined {
  const type = claims.unverified_kms_email ? 'unverified_kms_email' : 'unverified_kms_phone';
  const value = claims[type];
  return value === undefined ? undefined : { type, value };
}

export function isClaimOfAnother(personId: string, { type, value }: Claim): boolean {
  return Object.entries(identities.get()).some(
    ([id, { claims }]) => id !== personId && claims[type]?.toLowerCase() === value.toLowerCase(),
  );
}

export function verificationTypeOf({ verification = 'OTP_OPT_OUT' }: Identity): string {
  return verification.endsWith('OPT_OUT') ? 'OptOut' : 'Verified';
}
