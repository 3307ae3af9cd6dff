import {
  PcaPersonAuthentication,
  PersonAuthentication,
  UserNotSignedInException,
} from '#platform/persons';
import { ONE_SECOND_MS, TimeoutError, withTimeLimit } from '#platform/utilities';

import { privacyLocalization } from '../strings';

const TIMEOUT_MILLIS = 5 * ONE_SECOND_MS;

function inTime<Answer>(query: Promise<Answer>): Promise<Answer> {
  const message = privacyLocalization.getString('privacy_health_data_dds_client_request_timed_out');
  return withTimeLimit(query, TIMEOUT_MILLIS, () => new TimeoutError(message));
}

/** Whether the current person has a claim. */
export const isPrivacyEnabled = () => inTime(PersonAuthentication.isPrivacyEnabled());

export async function hasPin(): Promise<boolean> {
  return (await inTime(PcaPersonAuthentication.getPcaVerificationType())) === 'PCA_PIN_VERIFIED';
}

/** "unknown" for a person without a session: the code page's sign-in finds out. */
export type IdentityGuard = 'pin' | 'code' | 'none' | 'unknown';

/** What stands between the current person and what can't be taken back. It's theirs in any build. */
export async function findIdentityGuard(): Promise<IdentityGuard> {
  try {
    if (await hasPin()) return 'pin';
    return (await isPrivacyEnabled()) ? 'code' : 'none';
  } catch (error) {
    if (error instanceof UserNotSignedInException) return 'unknown';
    throw error;
  }
}
