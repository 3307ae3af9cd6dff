import { PfpLog } from '#fitness-plan/base';
import { RivuzeCohortix, RivuzeStoreReviewCohortixGroup } from '#platform/configuration';
import { describeError } from '#platform/utilities';

/** The plan's experiments. */
const PFP_COHORTIXS = { PLACEHOLDER: 'RIVUZE_12345' } as const;

/** Whether the person has the experiment's treatment. It never rejects. */
export async function isUserInCohortix(experimentId: string, fallback = false): Promise<boolean> {
  try {
    const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
    PfpLog.verbose(`User cohortix ${experimentId} fetched treatment: ${treatment}`);
    return treatment === RivuzeStoreReviewCohortixGroup.TREATMENT_1;
  } catch (error) {
    PfpLog.error(`Error while retrieving ${experimentId}: ${describeError(error)}`);
    return fallback;
  }
}

/** Those of the plan's experiments whose treatment the person has. */
export async function getUserCohortixs(): Promise<string[]> {
  const ids = Object.values(PFP_COHORTIXS);
  const answers = await Promise.all(ids.map((id) => isUserInCohortix(id)));
  return ids.filter((_, index) => answers[index]);
}
