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

/** Some phones don't tell them. Those, too, reject for a person without a session. */
async function getClaims(): Promise<Partial<PersonClaims>> {
  const claims = await askPhone(async () => Native.getClaims?.());
  if (!claims) await getVerificationType();
  return claims ?? {};
}

/**
 * A person's sign-in to the identity pool, by a one-time code that is sent to their claim. Nothing
 * here is repeated after a failure: a second sign-in or answer would spoil the code.
 */
export const PersonAuthentication = {
  /** Sign-up and claim changes take a claim in this form only. */
  encryptClaim: (personId: string, normalizedClaim: string) =>
    askPhone(() => Native.encryptClaim(personId, normalizedClaim)),
  /** The claim counts once a sign-in has sent a code to it, and that code was entered. */
  signUp: (personId: string, encryptedClaim: string, claimType: PrivacyClaimType) =>
    askPhone(() => Native.signUp(personId, encryptedClaim, claimType)),
  signUpPrivacyOptOut: (personId: string) => askPhone(() => Native.signUpPrivacyOptOut(personId)),

  /** Sends a code that works for three minutes, and spoils the one before: see `hasSentCode`. */
  signIn: (personId: string) => askPhone(() => Native.signIn(personId)),
  /** A right code signs the person in. The verification type is `updateVerificationType`'s affair. */
  respondToChallenge,
  sendChallengeResponseWithoutUpdateVerificationType: respondToChallenge,
  /** Signs a person in who has no claim, or rejects: a code that was sent can't be skipped so. */
  respondToChallengePrivacyOptOut: async (idenzaUser: IdenzaUser): Promise<void> =>
    requireProof(await askPhone(() => Native.respondToChallenge(idenzaUser, null))),

  /** It never rejects, as nobody waits for it. */
  async forceRefreshEncryptedMapAccessToken(personId: string): Promise<void> {
    try {
      await askPhone(() => Native.forceRefreshEncryptedMapAccessToken(personId));
    } catch (error) {
      cloudLog.warn(`The encrypted access token was not refreshed: ${describeError(error)}`);
    }
  },

  // All below is about the person who is signed in, or fails with `UserNotSignedInException`.

  /** Records that the person's verification is complete. */
  updateVerificationType: () => askPhone(() => Native.updateVerificationType()),
  /** "OptOut" for a person who has put verification off. */
  getVerificationType,
  /** Calls back with each new verification type, until the returned function is called. */
  subscribeToVerificationTypeChange: (callback: (verificationType: string) => void) =>
    onVerificationTypeChanged(({ verificationType }) => callback(verificationType)),

  getClaims,
  /** Without them, a verification type of before the first claim can't be told from one of now. */
  tellsClaims: () => Native.getClaims !== undefined,
  /** Whether the person can be asked to prove who they are. In doubt they can. */
  async isPrivacyEnabled(): Promise<boolean> {
    const { email, phoneNumber } = await getClaims();
    return Boolean(email || phoneNumber) || (await getVerificationType()) !== 'OptOut';
  },
  /** The next `signIn` sends its code to this claim, which replaces the old one with that code. */
  updateClaimEditAttributes: (claimType: PrivacyClaimType, encryptedClaim: string) =>
    askPhone(() => Native.updateClaimEditAttributes(claimType, encryptedClaim)),

  /** The phone keeps the token: only one that has expired needs the network. */
  async getIdenzaAccessToken(): Promise<{ getJwtToken: () => string }> {
    const token = await askPhone(() => Native.getIdenzaAccessToken());
    return { getJwtToken: () => token };
  },
};
