import * as v from 'valibot';

import { NativeCohortix, type CohortixModule } from '#native';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { describeError, FetchConsts, isStoreBuild, timeout } from '#platform/utilities';

import { log } from '../log';
import { RivuzeStoreReviewCohortixGroup } from '../treatments';

export const STORE_REVIEW_COHORTIX_ID = 'RIVUZE_APP_PLATFORM_272742';

/** The known treatments by experiment. */
const Treatments = v.record(v.string(), v.string());

const metrics = createMetrics({ serviceName: 'RivuzeCohortixMetrics' });
const stored = createPersonRecord('experiments', Treatments);
const lastTreatments = createPersonMemory(
  async () => new Map(Object.entries((await stored.read()) ?? {})),
);

/**
 * How long to wait for the phone, which normally answers within this time. After that, a known
 * treatment counts until the answer comes.
 */
const MOMENT_MS = 250;

async function ask(operation: keyof CohortixModule, experimentId: string): Promise<string> {
  if (!isStoreBuild()) metrics.recordCounter(experimentId, 'Count');

  const known = lastTreatments.get();
  async function keep(treatment: string) {
    const treatments = await known;
    if (treatments.get(experimentId) === treatment || lastTreatments.get() !== known) return;
    treatments.set(experimentId, treatment);
    await stored.write(Object.fromEntries(treatments));
  }

  async function askPhone() {
    const treatment = v.parse(v.string(), await NativeCohortix[operation](experimentId));
    void keep(treatment);
    return treatment;
  }

  const last = (await known).get(experimentId);
  // Loading all treatments again takes longer, and callers want the new one.
  const isForMoment = last !== undefined && operation === 'getTreatmentAndRecordTrigger';
  try {
    return await timeout(askPhone(), isForMoment ? MOMENT_MS : FetchConsts.DEFAULT_TIMEOUT);
  } catch (error) {
    log.warn(`The last treatment of ${experimentId} holds: ${describeError(error)}`);
    return last ?? RivuzeStoreReviewCohortixGroup.UNKNOWN;
  }
}

/**
 * Treatments of experiments. Reading one records that the account has met the experiment. If the
 * phone doesn't answer immediately, the person's last treatment counts. If there was none, this
 * waits for the answer, and finally gives "UNKNOWN".
 */
export const RivuzeCohortix = {
  getTreatmentAndRecordTrigger: (experimentId: string): Promise<string> =>
    ask('getTreatmentAndRecordTrigger', experimentId),

  /** Gets a treatment after the phone has loaded its treatments again. */
  getTreatmentAndRecordTriggerAfterCacheUpdated: (experimentId: string): Promise<string> =>
    ask('getTreatmentAndRecordTriggerAfterCacheUpdated', experimentId),
};
