// What the service has decided for this person.

import { shouldUseHomeFeedDomainHubDomainPriorities } from '#biometrics/data';
import { createLogger, isDebugBuild } from '#platform/utilities';

import { getDebugHomeFeedSleepPriorityState, SleepFgsClient } from '../../data/summary';

const log = createLogger('SleepHomeFeedPriority');

export async function shouldShowSleepEducationCards(): Promise<boolean> {
  if (!(await shouldUseHomeFeedDomainHubDomainPriorities())) return true;
  return SleepFgsClient.hasTreatment('ShouldShowSleepEducationCards', 'Show');
}

/** Whether sleep's tiles come first. */
export async function shouldPrioritizeSleepInHomePage(): Promise<boolean> {
  const override = isDebugBuild() ? await getDebugHomeFeedSleepPriorityState() : null;
  if (override !== null) return override;

  if (!(await shouldUseHomeFeedDomainHubDomainPriorities())) {
    log.info('Not respecting domain priorities. Using default priorities.');
    return false;
  }
  const isFirst = await SleepFgsClient.hasTreatment('HomeFeedDomainPriority', 'SleepHighPriority');
  log.info(`shouldPrioritizeSleepInHomePage: ${isFirst}`);
  return isFirst;
}
