import { getFeatureTreatments } from '#platform/configuration';
import { isDebugBuild } from '#platform/utilities';

const PRIORITY_FEATURE = 'DomainHubDomainPriority';

/** Whether activity and sleep rank their feed and hub cards by their treatments. It is on for all. */
export async function shouldUseHomeFeedDomainHubDomainPriorities(): Promise<boolean> {
  return true;
}

/** Whether sleep stands before activity in the hub. */
export async function isSleepFirstInDomainHub(): Promise<boolean> {
  if (!(await shouldUseHomeFeedDomainHubDomainPriorities())) return false;

  const { treatmentData } = await getFeatureTreatments({ features: [{ name: PRIORITY_FEATURE }] });
  const treatment = treatmentData[PRIORITY_FEATURE];
  if (treatment && treatment !== 'C' && treatment !== 'T1' && isDebugBuild()) {
    throw new Error(`Unhandled treatment for FGS Key: ${PRIORITY_FEATURE} treatment: ${treatment}`);
  }
  return treatment === 'T1';
}
