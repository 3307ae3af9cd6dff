import { getFeatureTreatments } from '#platform/configuration';
import { FetchConsts, isDebugBuild, timeout } from '#platform/utilities';

const PRIORITY_FEATURE = 'DomainHubDomainPriority';

/**
 * Whether activity and sleep rank their feed and hub cards by their treatments. Everybody has this
 * now.
 */
export async function shouldUseHomeFeedDomainHubDomainPriorities(): Promise<boolean> {
  return true;
}

/** Whether sleep stands before activity in the hub. */
export async function isSleepFirstInDomainHub(): Promise<boolean> {
  if (!(await shouldUseHomeFeedDomainHubDomainPriorities())) return false;

  // Without the treatment, the cards have their usual order: they can't wait for a slow service.
  const asked = getFeatureTreatments({ features: [{ name: PRIORITY_FEATURE }] });
  const answer = await timeout(asked, FetchConsts.DEFAULT_TIMEOUT).catch(() => undefined);
  const treatment = answer?.treatmentData[PRIORITY_FEATURE];
  if (treatment && treatment !== 'C' && treatment !== 'T1' && isDebugBuild()) {
    throw new Error(`Unhandled treatment for FGS Key: ${PRIORITY_FEATURE} treatment: ${treatment}`);
  }
  return treatment === 'T1';
}
