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

import { forgetAssignments, getAssignments, getLastAssignments } from './assignments';
import { log } from './log';

const FGS_MIGRATION_COHORTIX_ID = 'RIVUZE_FEEDBACK_ROUTING_1';

/**
 * Whether access is granted. If that was never known the answer is no, unless the caller fails
 * open.
 */
async function isGranted(
  list: 'programs' | 'pools' | 'accessTypes',
  name: string,
  failType?: FailType,
): Promise<boolean> {
  const assignments = await getAssignments();
  return assignments ? assignments[list].includes(name) : failType === 'FAIL_OPEN';
}

async function isForAlphaUsers(failType?: FailType): Promise<boolean> {
  const isAlpha = await isGranted('programs', 'Alpha', failType);
  // Only an answer of the service is stored as the stage, and never that of a fail type.
  if (getLastAssignments()) {
    await conditionalDispatch(isAlpha ? FeatureStage.Alpha : FeatureStage.Public).catch(
      (error: unknown) => log.warn(`The feature stage wasn't stored: ${describeError(error)}`),
    );
  }
  return isAlpha;
}

const hasAccessWithAccessType = (accessType: AccessType) => isGranted('accessTypes', accessType);

export const gamrelAccessChecker: BetaAccessChecker = {
  hasAccessToFeature: (poolName, failType) => isGranted('pools', poolName, failType),
  clearFeatureMap: forgetAssignments,
};

export const programAccessChecker: ProgramAccessChecker = {
  isForAlphaUsers,
  isForInternalBetaUsers: (failType) => isGranted('programs', 'InternalBeta', failType),
  isForQAProgram: () => isGranted('programs', 'QA'),
  getFgsMigrationCohortixName: () => FGS_MIGRATION_COHORTIX_ID,
};

export const featureAccessChecker: FeatureAccessChecker = {
  checkAlphaAccess: () => hasAccessWithAccessType(AccessType.Alpha),
  checkBetaAccess: () => hasAccessWithAccessType(AccessType.Beta),
  hasAccessWithAccessType,
};
