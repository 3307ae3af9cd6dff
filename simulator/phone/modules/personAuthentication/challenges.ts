import type { ChallengeResponse, IdenzaUser } from '#native';
import { simulatedState } from '#simulator/state';

import { changeIdentity } from './changeIdentity';
import { failure, requireInHousehold, requireNoLockout } from './checks';
import { identityOf, mainClaimOf, type Claim } from './identities';
import { sendCode } from './inbox';
import { openPersonSession } from './personSession';

const CODE_LIFETIME_MS = 3 * 60 * 1000;
const WRONG_CODES_UNTIL_LOCKOUT = 4;
export const LOCKOUT_MS = 15 * 60 * 1000;

export interface SignInAnswer {
  /**
   * How the person proves who they are. Only "PrivacyOptOut" is agreed on. Any other text stands
   * for a code.
   */
  authType: string;
  idenzaUser: IdenzaUser;
}

interface Challenge {
  signInId: string;
  expiresAt: number;
  wrongCodes: number;
  /** The code that is expected. Null for a person who has opted out. */
  code: string | null;
  /** The claim that the code was sent to. */
  claim?: Claim;
  isClaimEdit: boolean;
}

/** Each person's newest sign-in that waits for its code. */
const challenges = simulatedState<Partial<Record<string, Challenge>>>(
  'phone.personAuthentication.challenges',
  () => ({}),
);

function keep(personId: string, challenge: Challenge | undefined) {
  challenges.update((all) => ({ ...all, [personId]: challenge }));
}

function requireSignedUp(personId: string): void {
  requireInHousehold(personId);
  requireNoLockout(personId);

  const { signUp, verification } = identityOf(personId);
  if (signUp && signUp.expiresAt <= Date.now()) {
    changeIdentity(personId, { signUp: undefined });
    throw failure('SIGN_UP_EXPIRED');
  }
  if (!signUp && !verification) throw failure('USER_NOT_FOUND');
}

export function startChallenge(personId: string): SignInAnswer {
  requireSignedUp(personId);

  const identity = identityOf(personId);
  const claim = identity.claimEdit ?? identity.signUp?.claim ?? mainClaimOf(identity);
  // An edit that is given up must not draw later codes to its claim.
  changeIdentity(personId, { claimEdit: undefined });

  const signInId = Math.random().toString(36).slice(2);
  keep(personId, {
    signInId,
    expiresAt: Date.now() + CODE_LIFETIME_MS,
    wrongCodes: 0,
    code: claim ? sendCode(claim.value) : null,
    claim,
    isClaimEdit: identity.claimEdit !== undefined,
  });
  return { authType: claim?.type ?? 'PrivacyOptOut', idenzaUser: { personId, signInId } };
}

function countWrongCode(personId: string, challenge: Challenge): void {
  const wrongCodes = challenge.wrongCodes + 1;
  keep(personId, { ...challenge, wrongCodes });
  if (wrongCodes >= WRONG_CODES_UNTIL_LOCKOUT) {
    changeIdentity(personId, { lockedUntil: Date.now() + LOCKOUT_MS });
  }
}

function accept(personId: string, { claim, isClaimEdit }: Challenge): void {
  keep(personId, undefined);
  openPersonSession(personId);
  if (!claim) return;

  // The application reports the verification as complete after a sign-up, but not after an edit.
  const { claims, verification = 'OTP_OPT_OUT' } = identityOf(personId);
  changeIdentity(personId, {
    claims: { ...claims, [claim.type]: claim.value },
    signUp: undefined,
    verification: isClaimEdit && verification === 'OTP_OPT_OUT' ? 'OTP_VERIFIED' : verification,
  });
}

export function answerChallenge(idenzaUser: IdenzaUser, code: string | null): ChallengeResponse {
  const { personId, signInId } = idenzaUser;
  requireSignedUp(personId);

  const challenge = challenges.get()[personId];
  if (challenge?.signInId !== signInId || challenge.expiresAt <= Date.now()) {
    throw failure('SESSION_EXPIRED');
  }
  if (code !== challenge.code) {
    countWrongCode(personId, challenge);
    return { type: 'ChallengeFailed', idenzaUser };
  }
  accept(personId, challenge);
  return { type: 'ChallengeSuccessful', idenzaUser };
}
