import {
  PcaPersonAuthentication,
  PersonAuthentication,
  UserNotSignedInException,
} from '#platform/persons';

export async function hasPin(): Promise<boolean> {
  return (await PcaPersonAuthentication.getPcaVerificationType()) === 'PCA_PIN_VERIFIED';
}

/** "unknown" for a person without a session: the code page's sign-in finds out. */
export type IdentityGuard = 'pin' | 'code' | 'none' | 'unknown';

/** What stands between the current person and what can't be taken back. It's theirs in any build. */
export async function findIdentityGuard(): Promise<IdentityGuard> {
  try {
    if (await hasPin()) return 'pin';
    return (await PersonAuthentication.isPrivacyEnabled()) ? 'code' : 'none';
  } catch (error) {
    if (error instanceof UserNotSignedInException) return 'unknown';
    throw error;
  }
}
