import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/** The `code` of the error that an operation of the two modules rejects with. */
export type PersonAuthenticationErrorCode =
  | 'NETWORK_ERROR'
  | 'TIMEOUT'
  | 'USER_NOT_FOUND'
  | 'USER_LOCKED_OUT'
  | 'USER_NOT_SIGNED_IN'
  | 'USERNAME_EXISTS'
  | 'SESSION_EXPIRED'
  | 'SIGN_UP_EXPIRED'
  | 'DUPLICATE_CLAIM'
  | 'INVALID_CLAIM'
  | 'CLAIM_UNREACHABLE'
  | 'USER_CANCELLED'
  | 'VERIFICATION_TYPE_NOT_UPDATED'
  | 'UNKNOWN_ERROR';

/**
 * The type of a claim, which is where a person's one-time codes are sent: an email address or a
 * mobile number.
 */
export type PrivacyClaimType = 'unverified_kms_email' | 'unverified_kms_phone';

/**
 * Identifies a sign-in that waits for its answer. It isn't secret, as the session itself stays on
 * the phone.
 */
export interface IdenzaUser {
  personId: string;
  signInId: string;
}

export interface SignInResult {
  /**
   * The type of sign-in. "PrivacyOptOut" means that the person has no claim, and no code was sent.
   * After any other text, the application asks for the code.
   */
  authType: 'PrivacyOptOut' | 'OneTimeCode';
  idenzaUser: IdenzaUser;
}

export interface ChallengeResponse {
  type: 'ChallengeSuccessful' | 'ChallengeFailed';
  idenzaUser: IdenzaUser;
}

/** The person's claims. Only those that were confirmed with a code are included. */
export interface PersonClaims {
  userName: string;
  email?: string;
  phoneNumber?: string;
}

/** The person's type of verification. The service may have further types. */
export type PcaVerificationType =
  | 'PCA_PIN_VERIFIED'
  | 'PCA_PIN_OPT_OUT'
  | 'OTP_VERIFIED'
  | 'OTP_OPT_OUT'
  | (string & {});

/** A person's session with the identity pool. It ends when the account signs out. */
export interface PersonAuthenticationModule {
  /** Encrypts a claim in the form that `signUp` and `updateClaimEditAttributes` take. */
  encryptClaim(personId: string, claim: string): Promise<string>;
  /** Signs up a person. Their claim counts once a code that `signIn` has sent there was entered. */
  signUp(personId: string, encryptedClaim: string, claimType: PrivacyClaimType): Promise<void>;
  /** Signs up a person without a claim. They sign in without a code. */
  signUpPrivacyOptOut(personId: string): Promise<void>;
  /** Sends a code, which is valid for three minutes. Earlier codes don't work any more. */
  signIn(personId: string): Promise<SignInResult>;
  /**
   * Answers a sign-in with a code, or with null for a person who has opted out. The right answer
   * signs the person in. A wrong one returns "ChallengeFailed", and can be followed by another.
   */
  respondToChallenge(idenzaUser: IdenzaUser, code: string | null): Promise<ChallengeResponse>;
  /** Refreshes the person's encrypted access token. Nobody waits for this. */
  forceRefreshEncryptedMapAccessToken(personId: string): Promise<void>;

  // The following functions are about the person who is signed in.
  /**
   * Marks the person as verified, unless they have no claim. This is called after the right code of
   * a sign-in, but not after that for a changed claim.
   */
  updateVerificationType(): Promise<void>;
  /**
   * Adds or changes a claim. The next `signIn` sends its code to the new one, which counts once that
   * code was entered, and makes the person verified. Until then the old one stays.
   */
  updateClaimEditAttributes(claimType: PrivacyClaimType, encryptedClaim: string): Promise<void>;
  /**
   * The person's type of verification. It's "OptOut" without a claim, and any other text means
   * verified.
   */
  getVerificationType(): Promise<string>;
  /** The person's claims. Some phones don't have this. */
  getClaims?(): Promise<PersonClaims>;
  getIdenzaAccessToken(): Promise<string>;
}

export interface PersonAuthenticationEvents {
  VerificationTypeChanged: { verificationType: string };
}

/**
 * The current person's PIN. It's entered in the phone's own dialog, and the application never gets
 * it. On iOS, that dialog has a window of its own, as an alert has: on a page's window, it would
 * disappear with a spinner that closes below it.
 */
export interface PcaPersonAuthenticationModule {
  getPcaVerificationType(): Promise<PcaVerificationType>;
  /**
   * Asks for the PIN, and returns whether it was right. The right one signs the person in, like a
   * code. This dialog and the next reject with "USER_CANCELLED" when they are closed.
   */
  initiatePinVerification(): Promise<boolean>;
  /** Has the person choose a PIN, which signs them in as well. */
  initiatePinEnrollment(): Promise<void>;
}

export const NativePersonAuthentication =
  nativeModule<PersonAuthenticationModule>('PersonAuthentication');

export const NativePcaPersonAuthentication =
  nativeModule<PcaPersonAuthenticationModule>('PcaPersonAuthentication');

export const onVerificationTypeChanged = nativeEvent<
  PersonAuthenticationEvents['VerificationTypeChanged']
>('PersonAuthentication', 'VerificationTypeChanged', v.object({ verificationType: v.string() }));
