import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import {
  AIW_COHORTIXS,
  AiwLogger,
  RivuzeStoreReviewCohortixGroup,
  type AiwCohortix,
} from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { createPersonMemory } from '#platform/authentication';
import { BetaFeatureGatingClient, RivuzeCohortix } from '#platform/configuration';
import { describeError, isReleaseBuild, isStoreBuild } from '#platform/utilities';

import { getIngestionStage, type IngestionStage } from './remoteConfig';

const { CONTROL, TREATMENT_1, UNKNOWN } = RivuzeStoreReviewCohortixGroup;

/** Discards an answer if the person has signed out by then. Other answers are kept in the store. */
const asker = createPersonMemory(() => undefined);

/** Asks for each experiment only once per run of the application, unless the answer was unknown. */
async function getCohortIxTreatmentCached(
  id: AiwCohortix,
): Promise<RivuzeStoreReviewCohortixGroup> {
  const cached = getAiwState().profileState.cohortixs[id];
  if (cached !== UNKNOWN) {
    AiwLogger.debug(`User cohortix ${id} cached treatment is ${cached}`);
    return cached;
  }

  const answer = await asker.load(
    () => RivuzeCohortix.getTreatmentAndRecordTrigger(id),
    () => undefined,
  );
  if (answer !== TREATMENT_1 && answer !== CONTROL) {
    AiwLogger.warn(`Unknown treatment for <${id}> [${answer}]`);
    return UNKNOWN;
  }
  dispatch(aiwActionCreators.setCohortixTreatment(id, answer));
  AiwLogger.debug(`User cohortix ${id} fetched treatment is ${answer}`);
  return answer;
}

/** Whether the person is in an experiment. Never rejects. */
export async function isUserInCohortix(id: AiwCohortix, fallback = false): Promise<boolean> {
  try {
    return (await getCohortIxTreatmentCached(id)) === TREATMENT_1;
  } catch (error) {
    AiwLogger.error(`Error while retrieving ${id}: ${describeError(error)}`);
    return fallback;
  }
}

/** The experiments that the person is in. Never rejects. */
export async function getUserCohortixs(): Promise<readonly AiwCohortix[]> {
  const ids = Object.values(AIW_COHORTIXS);
  const answers = await Promise.all(ids.map((id) => isUserInCohortix(id)));
  AiwLogger.info(`AIW treatment cohortixs: ${answers.join()}`);
  const joined = ids.filter((_id, index) => answers[index]);
  AiwLogger.info(`AIW User Cohortixs: ${joined.join()}`);
  return joined;
}

export const isMockCamCohortIx = async (): Promise<boolean> =>
  (await isUserInCohortix(AIW_COHORTIXS.MOCK_CAM_COHORT_IX)) ||
  isUserInCohortix(AIW_COHORTIXS.MOCK_CAM_REPORT_COHORT_IX);

/** Whether the person's clips must not be uploaded. True if this isn't known. */
export const isUserInCorsaPool = () =>
  BetaFeatureGatingClient.hasAccessToFeature('Corsa', 'FAIL_OPEN');
/** Whether the person's clips may be uploaded. False if this isn't known. */
export const isUserInOrovalPool = () =>
  BetaFeatureGatingClient.hasAccessToFeature('Oroval', 'FAIL_CLOSED');

const DATA_USER_TYPES: Readonly<Record<IngestionStage, string>> = {
  ALPHA: 'alpha',
  BETA: 'beta',
  PROD: 'prod',
};

const isOverrideUserTypeProd = async (): Promise<boolean> =>
  !isStoreBuild() &&
  !isReleaseBuild() &&
  isUserInCohortix(AIW_COHORTIXS.OVERRIDE_USER_TYPE_TO_PROD);

/** The type of user for uploads: a tester, or anybody else. */
export async function getDataUserType(): Promise<string> {
  return DATA_USER_TYPES[(await isOverrideUserTypeProd()) ? 'PROD' : getIngestionStage()];
}
