import { getFeatureTreatments } from '#platform/configuration';
import { createLogger, describeError, isDebugBuild } from '#platform/utilities';

const PRIORITY_FEATURE = 'DomainHubDomainPriority';
const log = createLogger(PRIORITY_FEATURE);

/** Whether activity and sleep rank their feed and hub cards by their treatments. It is on for all. */
export async function shouldUseHomeFeedDomainHubDomainPriorities(): Promise<boolean> {
  return true;
}

/** Offline, the hub needs its cards more than their order. */
async function findTreatment(): Promise<string | undefined> {
  try {
    const answer = await getFeatureTreatments({ features: [{ name: PRIORITY_FEATURE }] });
    return answer.treatmentData[PRIORITY_FEATURE];
  } catch (error) {
    log.warn(`The priority isn't known: ${describeError(error)}`);
    return undefined;
  }
}

/** Whether sleep stands before activity in the hub. */
export async function isSleepFirstInDomainHub(): Promise<boolean> {
  if (!(await shouldUseHomeFeedDomainHubDomainPriorities())) return false;

  const treatment = await findTreatment();
  if (treatment && treatment !== 'C' && treatment !== 'T1' && isDebugBuild()) {
    throw new Error(`Unhandled treatment for FGS Key: ${PRIORITY_FEATURE} treatment: ${treatment}`);
  }
  return treatment === 'T1';
}
