/*
 * Fills the given map in place: an experiment's answer, or its default after a failure, is set
 * under its key and counted as 1 or 0.
 */
import { homepageDomainMetricRecorder } from '#home/feed';
import { toError } from '#platform/utilities';

import type { CohortixInfo, TreatmentMap } from './CohortixInfo';
import { log } from './log';

const count = (success: number) =>
  homepageDomainMetricRecorder.recordCounter(
    'HomePageDomainCohortixTreatmentFetch',
    'Success',
    success,
  );

/** Asks all experiments at once. If one fails, it gets its default. Other entries stay. */
export async function updateCohortixTreatments(
  treatments: TreatmentMap,
  infos: readonly CohortixInfo[],
): Promise<void> {
  async function update({ key, defaultTreatment, treatmentRetriever }: CohortixInfo) {
    try {
      // The entry is set once the answer is there; until then an earlier treatment stays.
      treatments.set(key, { treatment: await treatmentRetriever() });
      count(1);
    } catch (error) {
      log.error(`Error fetching cohortix(${key}) with error: (${toError(error).message})`);
      count(0);
      treatments.set(key, { treatment: defaultTreatment });
    }
  }

  // Failed retrievers are caught in update, so one doesn't end the wait for the others.
  await Promise.all(infos.map(update));
}
