import { isStoreBuild } from '#platform/utilities';

import { isForAlphaUsers, isForInternalBetaUsers } from './programAccess';

/** Whether the account may use the application without a band: test users may. */
export async function isDigitalOnlyExperienceAvailable(): Promise<boolean> {
  if (isStoreBuild()) return false;
  const answers = await Promise.all([isForAlphaUsers(), isForInternalBetaUsers()]);
  return answers.includes(true);
}
