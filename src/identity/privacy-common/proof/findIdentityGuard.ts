import {
  PcaPersonAuthentication,
  PersonAuthentication,
  UserNotSignedInException,
} from '#platform/persons';

const PIN = 'PCA_PIN_VERIFIED';
/**
 * Verification types without a PIN. With other types, people without an address for a code are
 * asked for a PIN.
 */
const WITHOUT_PIN = ['PCA_PIN_OPT_OUT', 'OTP_VERIFIED', 'OTP_OPT_OUT'];

export async function hasPin(): Promise<boolean> {
  return (await PcaPersonAuthentication.getPcaVerificationType()) === PIN;
}

/**
 * How the person can prove their identity. It's "unknown" without a session, or if the phone
 * doesn't know their address and number: then the code page's sign-in finds out.
 */
export type IdentityGuard = 'pin' | 'code' | 'none' | 'unknown';

/**
 * Finds the proof that the current person has to give before an action that can't be undone. It's
 * required in every build.
 */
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
