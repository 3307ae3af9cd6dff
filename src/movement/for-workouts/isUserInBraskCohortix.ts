import { RivuzeCohortix, RivuzeStoreReviewCohortixGroup } from '#platform/configuration';
import { describeError, Log } from '#platform/utilities';

import { LOG_TAG } from './log';

/** Whether correctives can be added to a workout. */
export const WARMUP_COOLDOWN_COHORTIX = 'BRASK_RIVUZE_309195';

/** Never rejects: an experiment that can't be asked is off. */
export async function isUserInBraskCohortix(experimentId: string): Promise<boolean> {
  try {
    const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
    Log.info(LOG_TAG, `Brask user cohortix ${experimentId} treatment is ${treatment}`);
    return treatment === RivuzeStoreReviewCohortixGroup.TREATMENT_1;
  } catch (error) {
    const reason = describeError(error);
    Log.error(LOG_TAG, `error while retrieving Brask cohortix ${experimentId}: ${reason}`);
    return false;
  }
}
