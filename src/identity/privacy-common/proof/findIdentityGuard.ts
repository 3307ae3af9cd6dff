import {
  PcaPersonAuthentication,
  PersonAuthentication,
  UserNotSignedInException,
} from '#platform/persons';

const PIN = 'PCA_PIN_VERIFIED';
/** Any other type may stand for a PIN, too: who has no address for a code is asked for it. */
const WITHOUT_PIN = ['PCA_PIN_OPT_OUT', 'OTP_VERIFIED', 'OTP_OPT_OUT'];

export async function hasPin(): Promise<boolean> {
  return (await PcaPersonAuthentication.getPcaVerificationType()) === PIN;
}

/**
 * "unknown" without a session, and on a phone that tells no claims: the code page's sign-in finds
 * out.
 */
export type IdentityGuard = 'pin' | 'code' | 'none' | 'unknown';

/** What stands between the current person and what can't be taken back. It's theirs in any build. */
export async function findIdentityGuard(): Promise<IdentityGuard> {
  try {
    const type = await PcaPersonAuthentication.getPcaVerificationType();
    const { email, phoneNumber } = await PersonAuthentication.getClaims();
    if (type === PIN || (!WITHOUT_PIN.includes(type) && !email && !phoneNumber)) return 'pin';
    if (await PersonAuthentication.isPrivacyEnabled()) return 'code';
    return PersonAuthentication.tellsClaims() ? 'none' : 'unknown';
  } catch (error) {
    if (error instanceof UserNotSignedInException) return 'unknown';
    throw error;
  }
}
