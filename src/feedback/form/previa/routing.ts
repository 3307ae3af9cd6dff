import { Authentication } from '#platform/authentication';
import {
  AccessType,
  FgsFeatureAccessCheck,
  getFgsMigrationCohortixName,
  RivuzeCohortix,
} from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { log } from './log';

type FeedbackApplication = 'Previa' | 'PreviaOrNordix' | 'Nordix';

async function getFeedbackApplicationUsingCohortix(
  onExperimentFailure?: () => void,
): Promise<FeedbackApplication> {
  if (!(await Authentication.isLoggedIn().catch(() => false))) return 'Previa';

  try {
    const experimentId = getFgsMigrationCohortixName();
    const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
    if (treatment === 'T1') return 'PreviaOrNordix';
    if (treatment === 'T2') return 'Nordix';
  } catch (error) {
    log.error(`Error calling cohortix: ${describeError(error)}`);
    onExperimentFailure?.();
  }
  return 'Previa';
}

/** Feedback is moving from Previa to Nordix: first for those with access, then for all. */
export async function goesToNordix(onExperimentFailure?: () => void): Promise<boolean> {
  const application = await getFeedbackApplicationUsingCohortix(onExperimentFailure);
  return application === 'PreviaOrNordix'
    ? FgsFeatureAccessCheck.hasAccessWithAccessType(AccessType.Nordix)
    : application === 'Nordix';
}
