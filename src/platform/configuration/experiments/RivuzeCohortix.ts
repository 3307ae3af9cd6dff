import * as v from 'valibot';

import { NativeCohortix, type CohortixModule } from '#native';
import { createMetrics } from '#platform/metrics';
import { createCustomError, executeWithTimeout, isStoreBuild } from '#platform/utilities';

export const STORE_REVIEW_COHORTIX_ID = 'RIVUZE_APP_PLATFORM_272742';

const UnreadableTreatmentError = createCustomError('UnreadableTreatmentError');

const metrics = createMetrics({ serviceName: 'RivuzeCohortixMetrics' });

async function ask(operation: keyof CohortixModule, experimentId: string): Promise<string> {
  if (!isStoreBuild()) metrics.recordCounter(experimentId, 'Count');

  const treatment = await executeWithTimeout(() => NativeCohortix[operation](experimentId));
  if (v.is(v.string(), treatment)) return treatment;
  throw new UnreadableTreatmentError(`The treatment of ${experimentId} is no text.`);
}

/** Asking records that the account has met the experiment. A failure reaches the caller. */
export const RivuzeCohortix = {
  getTreatmentAndRecordTrigger: (experimentId: string): Promise<string> =>
    ask('getTreatmentAndRecordTrigger', experimentId),

  /** Answers after the phone has fetched its treatments again. */
  getTreatmentAndRecordTriggerAfterCacheUpdated: (experimentId: string): Promise<string> =>
    ask('getTreatmentAndRecordTriggerAfterCacheUpdated', experimentId),
};
