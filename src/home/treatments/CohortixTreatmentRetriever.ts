/*
 * Asks the service for an experiment's treatment, narrows the answer to the three that the home
 * page knows, and logs a session event with the narrowed value.
 */
import { homePageLogEvent } from '#home/feed';
import { RivuzeCohortix, RivuzeStoreReviewCohortixGroup } from '#platform/configuration';

import { RivuzeHomePageCohortixTreatments, type CohortixTreatment } from './CohortixInfo';

const { CONTROL, TREATMENT_1, TREATMENT_2 } = RivuzeHomePageCohortixTreatments;

function mapRawTreatment(raw: string): CohortixTreatment {
  // 'T3' becomes 'C', as does every other string but 'T1' and 'T2'.
  return raw === TREATMENT_1 || raw === TREATMENT_2 ? raw : CONTROL;
}

function emitCohortixSessionEvent(cohortixId: string, cohortixTreatment: CohortixTreatment): void {
  void homePageLogEvent('cohortix_session', { cohortixId, cohortixTreatment });
}

async function getTreatmentAndEmitCohortixSessionEvent(id: string): Promise<CohortixTreatment> {
  const raw = await RivuzeCohortix.getTreatmentAndRecordTrigger(id);
  const treatment = mapRawTreatment(raw);
  // The raw answer is compared, as the mapping leaves no way to tell an unknown group from
  // control.
  if (raw !== RivuzeStoreReviewCohortixGroup.UNKNOWN) emitCohortixSessionEvent(id, treatment);
  return treatment;
}

export const CohortixTreatmentRetriever = {
  getTreatmentAndEmitCohortixSessionEvent,
  mapRawTreatment,
  emitCohortixSessionEvent,
};
