import type { PersonAuthenticationErrorCode, PersonAuthenticationModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../../bridge/simulateModule';
import { answerChallenge, startChallenge, type SignInAnswer } from './challenges';
import { changeIdentity } from './changeIdentity';
import {
  comingFailures,
  failIfTold,
  failure,
  reachPool,
  requireAnySession,
  requireInHousehold,
  requireNetwork,
  requireNoLockout,
  requireSession,
  type Operation,
} from './checks';
import { acceptClaim, encryptClaim } from './claims';
import { identityOf, mainClaimOf, verificationTypeOf } from './identities';
import { endPersonSession, openPersonSession, personSession } from './personSession';
import { setStanding, SIGN_UP_LIFETIME_MS, standingOf, STANDINGS } from './standings';

const SLOW_SIGN_IN_MS = 10_000;

const isSignInSlow = simulatedState('phone.personAuthentication.isSlow', () => false);

type SimulatedModule = Omit<PersonAuthenticationModule, 'signIn'> & {
  signIn: (personId: string) => Promise<SignInAnswer>;
};

/**
 * Refuses people who have signed up. Those who have opted out, or not yet entered a code, may sign
 * up again.
 */
function requireFreeToSignUp(personId: string): void {
  requireInHousehold(personId);
  requireNoLockout(personId);
  if (mainClaimOf(identityOf(personId))) throw failure('USERNAME_EXISTS');
}

simulateModule<SimulatedModule>(
  'PersonAuthentication',
  {
    async encryptClaim(personId, claim) {
      reachPool('encryptClaim');
      requireInHousehold(personId);
      return encryptClaim(personId, claim);
    },

    async signUp(personId, encryptedClaim, claimType) {
      reachPool('signUp');
      requireFreeToSignUp(personId);
      const claim = acceptClaim(personId, claimType, encryptedClaim);
      changeIdentity(personId, { signUp: { claim, expiresAt: Date.now() + SIGN_UP_LIFETIME_MS } });
    },

    async signUpPrivacyOptOut(personId) {
      reachPool('signUpPrivacyOptOut');
      requireFreeToSignUp(personId);
      const { verification = 'OTP_OPT_OUT' } = identityOf(personId);
      changeIdentity(personId, { verification, signUp: undefined });
    },

    async signIn(personId) {
      reachPool('signIn');
      const result = startChallenge(personId);
      if (isSignInSlow.get()) await new Promise((resolve) => setTimeout(resolve, SLOW_SIGN_IN_MS));
      return result;
    },

    async respondToChallenge(idenzaUser, code) {
      reachPool('respondToChallenge');
      return answerChallenge(idenzaUser, code);
    },

    async forceRefreshEncryptedMapAccessToken(personId) {
      reachPool('forceRefreshEncryptedMapAccessToken');
      requireInHousehold(personId);
    },

    async updateVerificationType() {
      reachPool('updateVerificationType');
      const { personId } = requireAnySession();
      const identity = identityOf(personId);
      if (mainClaimOf(identity) && identity.verification !== 'PCA_PIN_VERIFIED') {
        changeIdentity(personId, { verification: 'OTP_VERIFIED' });
      }
    },

    async updateClaimEditAttributes(claimType, encryptedClaim) {
      reachPool('updateClaimEditAttributes');
      const { personId } = requireSession();
      requireNoLockout(personId);
      changeIdentity(personId, { claimEdit: acceptClaim(personId, claimType, encryptedClaim) });
    },

    async getVerificationType() {
      reachPool('getVerificationType');
      return verificationTypeOf(identityOf(requireSession().personId));
    },

    async getClaims() {
      reachPool('getClaims');
      const { personId } = requireSession();
      const { unverified_kms_email: email, unverified_kms_phone: phoneNumber } =
        identityOf(personId).claims;
      return { userName: personId, email, phoneNumber };
    },

    async getIdenzaAccessToken() {
      failIfTold('getIdenzaAccessToken');
      const { personId, token, tokenExpiresAt } = requireSession();
      if (tokenExpiresAt > Date.now()) return token;

      requireNetwork();
      return openPersonSession(personId).token;
    },
  },
  { extras: ['getClaims'] },
);

/**
 * People's identities. At first Maya and Jonas are verified by e-mail, and nobody else has signed
 * up.
 */
export const personAuthentication = {
  standings: STANDINGS,
  standingOf,
  setStanding,
  identityOf,
  /**
   * Sets details that no standing covers, such as a certain claim or an unknown verification type.
   */
  changeIdentity,

  signedInPersonId: () => personSession()?.personId,
  /** Signs a person in without a code. `authentication.signIn` does it for the account's first person. */
  signIn: (personId: string) => void openPersonSession(personId),
  endSession: endPersonSession,

  /** Whether sign-ins are slow. They then send their code at once, and answer after ten seconds. */
  isSignInSlow: () => isSignInSlow.get(),
  setSignInSlow: (isSlow: boolean) => isSignInSlow.set(isSlow),

  /** Fails the next calls of this operation with these codes, one each. */
  failNext(operation: Operation, ...codes: PersonAuthenticationErrorCode[]) {
    comingFailures.update((all) => ({ ...all, [operation]: codes }));
  },
  nextFailureOf: (operation: Operation) => comingFailures.get()[operation]?.[0],
};
