import {
  NativePersonAuthentication as Native,
  onVerificationTypeChanged,
  type IdenzaUser,
  type PersonClaims,
  type PrivacyClaimType,
} from '#native';
import { describeError } from '#platform/utilities';

import { cloudLog } from '../log';
import { askPhone } from './askPhone';
import { requireProof } from './proof';

const respondToChallenge = (idenzaUser: IdenzaUser, code: string) =>
  askPhone(() => Native.respondToChallenge(idenzaUser, code));

const getVerificationType = () => askPhone(() => Native.getVerificationType());

/**
 * Gets the person's claims. Some phones don't provide them, but these also reject for a person
 * without a session.
 */
async function getClaims(): Promise<Partial<PersonClaims>> {
  const claims = await askPhone(async () => Native.getClaims?.());
  if (!claims) await getVerificationType();
  return claims ?? {};
}

/**
 * A person's sign-in to the identity pool, with a one-time code that is sent to their claim.
 * Nothing here is repeated after a failure, because a second sign-in or answer would invalidate the
 * code.
 */
export const PersonAuthentication = {
  /** Encrypts a claim. Sign-up and claim changes only accept it in this form. */
  encryptClaim: (personId: string, normalizedClaim: string) =>
    askPhone(() => Native.encryptClaim(personId, normalizedClaim)),
  /**
   * Signs a person up. The claim is valid after a sign-in has sent a code to it, and that code was
   * entered.
   */
  signUp: (personId: string, encryptedClaim: string, claimType: PrivacyClaimType) =>
    askPhone(() => Native.signUp(personId, encryptedClaim, claimType)),
  signUpPrivacyOptOut: (personId: string) => askPhone(() => Native.signUpPrivacyOptOut(personId)),

  /**
   * Sends a code that is valid for three minutes, and invalidates the one before: see
   * `hasSentCode`.
   */
  signIn: (personId: string) => askPhone(() => Native.signIn(personId)),
  /**
   * Checks a code. The right one signs the person in, but doesn't change the verification type: see
   * `updateVerificationType`.
   */
  respondToChallenge,
  sendChallengeResponseWithoutUpdateVerificationType: respondToChallenge,
  /**
   * Signs in a person without a claim. Rejects if a code was sent, which can't be skipped in this
   * way.
   */
  respondToChallengePrivacyOptOut: async (idenzaUser: IdenzaUser): Promise<void> =>
    requireProof(await askPhone(() => Native.respondToChallenge(idenzaUser, null))),

  /** Renews the token. It never rejects, because nobody waits for it. */
  async forceRefreshEncryptedMapAccessToken(personId: string): Promise<void> {
    try {
      await askPhone(() => Native.forceRefreshEncryptedMapAccessToken(personId));
    } catch (error) {
      cloudLog.warn(`The encrypted access token was not refreshed: ${describeError(error)}`);
    }
  },

  // The functions below are for the signed-in person. Without one, they fail with
  // `UserNotSignedInException`.

  /** Records that the person's verification is complete. */
  updateVerificationType: () => askPhone(() => Native.updateVerificationType()),
  /** Gets the verification type. It's "OptOut" for a person who has postponed verification. */
  getVerificationType,
  /** Calls back with each new verification type. Returns a function that stops this. */
  subscribeToVerificationTypeChange: (callback: (verificationType: string) => void) =>
    onVerificationTypeChanged(({ verificationType }) => callback(verificationType)),

  getClaims,
  /**
   * Whether the phone provides claims. Without them, it's unknown whether a verification type is
   * older than the first claim.
   */
  tellsClaims: () => Native.getClaims !== undefined,
  /** Whether the person can be asked for verification. If that is unknown, the answer is yes. */
  async isPrivacyEnabled(): Promise<boolean> {
    const { email, phoneNumber } = await getClaims();
    return Boolean(email || phoneNumber) || (await getVerificationType()) !== 'OptOut';
  },
  /**
   * Changes a claim. The next `signIn` sends its code there, and that code makes it replace the old
   * claim.
   */
  updateClaimEditAttributes: (claimType: PrivacyClaimType, encryptedClaim: string) =>
    askPhone(() => Native.updateClaimEditAttributes(claimType, encryptedClaim)),

  /** Gets the token. The phone caches it, so only an expired one needs the network. */
  async getIdenzaAccessToken(): Promise<{ getJwtToken: () => string }> {
    const token = await askPhone(() => Native.getIdenzaAccessToken());
    return { getJwtToken: () => token };
  },
};
