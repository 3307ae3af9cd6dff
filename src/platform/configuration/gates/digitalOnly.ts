import { isStoreBuild } from '#platform/utilities';

import { isForAlphaUsers, isForInternalBetaUsers } from './programAccess';

/**
 * Whether the account may use the application without a band: test users may. In doubt it may, since
 * a no signs people out.
 */
export async function isDigitalOnlyExperienceAvailable(): Promise<boolean> {
  if (isStoreBuild()) return false;
  const answers = await Promise.all([
    isForAlphaUsers('FAIL_OPEN'),
    isForInternalBetaUsers('FAIL_OPEN'),
  ]);
  return answers.includes(true);
}
