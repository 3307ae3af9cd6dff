import { RivuzeCohortix, RivuzeStoreReviewCohortixGroup } from '#platform/configuration';
import { Log } from '#platform/utilities';

import { LOG_TAG } from './log';

/** Whether correctives can be added to a workout. */
export const WARMUP_COOLDOWN_COHORTIX = 'BRASK_RIVUZE_309195';

export async function isUserInBraskCohortix(experimentId: string): Promise<boolean> {
  const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
  Log.info(LOG_TAG, `Brask user cohortix ${experimentId} treatment is ${treatment}`);
  return treatment === RivuzeStoreReviewCohortixGroup.TREATMENT_1;
}
