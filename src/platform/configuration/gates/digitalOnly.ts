import { isStoreBuild } from '#platform/utilities';

import { isForAlphaUsers, isForInternalBetaUsers } from './programAccess';

/**
 * Whether the account may use the application without a band, as test users may. If that is unknown
 * the answer is yes, because a no signs people out.
 */
export async function isDigitalOnlyExperienceAvailable(): Promise<boolean> {
  if (isStoreBuild()) return false;
  const answers = await Promise.all([
    isForAlphaUsers('FAIL_OPEN'),
    isForInternalBetaUsers('FAIL_OPEN'),
  ]);
  return answers.includes(true);
}
