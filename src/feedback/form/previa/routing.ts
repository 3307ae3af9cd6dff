import { Authentication } from '#platform/authentication';
import {
  AccessType,
  FgsFeatureAccessCheck,
  getFgsMigrationCohortixName,
  RivuzeCohortix,
} from '#platform/configuration';

type FeedbackApplication = 'Previa' | 'PreviaOrNordix' | 'Nordix';

async function getFeedbackApplicationUsingCohortix(): Promise<FeedbackApplication> {
  if (!(await Authentication.isLoggedIn().catch(() => false))) return 'Previa';

  const experimentId = getFgsMigrationCohortixName();
  const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
  if (treatment === 'T1') return 'PreviaOrNordix';
  return treatment === 'T2' ? 'Nordix' : 'Previa';
}

/**
 * Whether the person reports to Nordix. Feedback is moving there from Previa, first for people with
 * access, and then for all.
 */
export async function goesToNordix(): Promise<boolean> {
  const application = await getFeedbackApplicationUsingCohortix();
  return application === 'PreviaOrNordix'
    ? FgsFeatureAccessCheck.hasAccessWithAccessType(AccessType.Nordix)
    : application === 'Nordix';
}
