import { PfpLog } from '#fitness-plan/base';
import { RivuzeCohortix, RivuzeStoreReviewCohortixGroup } from '#platform/configuration';

/** The plan's experiments. */
const PFP_COHORTIXS = { PLACEHOLDER: 'RIVUZE_12345' } as const;

/** Whether the person has the experiment's treatment. The fallback holds while nobody knows. */
export async function isUserInCohortix(experimentId: string, fallback = false): Promise<boolean> {
  const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
  PfpLog.verbose(`User cohortix ${experimentId} fetched treatment: ${treatment}`);
  const { TREATMENT_1, UNKNOWN } = RivuzeStoreReviewCohortixGroup;
  return treatment === UNKNOWN ? fallback : treatment === TREATMENT_1;
}

/** The plan's experiments in which the person has the treatment. */
export async function getUserCohortixs(): Promise<string[]> {
  const ids = Object.values(PFP_COHORTIXS);
  const answers = await Promise.all(ids.map((id) => isUserInCohortix(id)));
  return ids.filter((_, index) => answers[index]);
}
