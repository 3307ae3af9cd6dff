import {
  AccessType,
  conditionalDispatch,
  FeatureStage,
  type BetaAccessChecker,
  type FailType,
  type FeatureAccessChecker,
  type ProgramAccessChecker,
} from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { forgetAssignments, getAssignments } from './assignments';
import { log } from './log';

const FGS_MIGRATION_COHORTIX_ID = 'RIVUZE_FEEDBACK_ROUTING_1';

/** Signed out, nothing is granted. */
async function isGranted(list: 'programs' | 'pools' | 'accessTypes', name: string) {
  return (await getAssignments())?.[list].includes(name) ?? false;
}

async function orFail(check: Promise<boolean>, failType: FailType = 'FAIL_CLOSED') {
  try {
    return await check;
  } catch (error) {
    if (failType === 'FAIL_ERROR') throw error;
    log.warn(`A check falls back to ${failType}: ${describeError(error)}`);
    return failType === 'FAIL_OPEN';
  }
}

/** Only the service's own answer becomes the stored stage, never that of a fail type. */
async function checkAlphaProgram(): Promise<boolean> {
  const isAlpha = await isGranted('programs', 'Alpha');
  await conditionalDispatch(isAlpha ? FeatureStage.Alpha : FeatureStage.Public).catch(
    (error: unknown) => log.warn(`The feature stage wasn't stored: ${describeError(error)}`),
  );
  return isAlpha;
}

const hasAccessWithAccessType = (accessType: AccessType) =>
  orFail(isGranted('accessTypes', accessType));

export const gamrelAccessChecker: BetaAccessChecker = {
  hasAccessToFeature: (poolName, failType) => orFail(isGranted('pools', poolName), failType),
  clearFeatureMap: forgetAssignments,
};

export const programAccessChecker: ProgramAccessChecker = {
  isForAlphaUsers: (failType) => orFail(checkAlphaProgram(), failType),
  isForInternalBetaUsers: (failType) => orFail(isGranted('programs', 'InternalBeta'), failType),
  isForQAProgram: () => orFail(isGranted('programs', 'QA')),
  getFgsMigrationCohortixName: () => FGS_MIGRATION_COHORTIX_ID,
};

export const featureAccessChecker: FeatureAccessChecker = {
  checkAlphaAccess: () => hasAccessWithAccessType(AccessType.Alpha),
  checkBetaAccess: () => hasAccessWithAccessType(AccessType.Beta),
  hasAccessWithAccessType,
};
