import type { PfpFitnessProgram, PfpLatestPlan } from '#fitness-plan';
import { PfpLog, recordUnexpectedError } from '#fitness-plan/base';
import { fetchAndStoreWeeklyPlan } from '#fitness-plan/data';
import {
  doesUserHaveActivePlan,
  dropLoadsUnderWay,
  fetchAndStoreFitnessProgram,
  fetchAndStoreLatestPlan,
  storeFitnessProgram,
  storeLatestPlan,
} from '#fitness-plan/enrolment';
import {
  healthRecClientInvoker,
  type CreatePlanV2Request,
  type EditPlanV2Request,
} from '#fitness-plan/service';
import { createPersonCheck, rememberPerson } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { isConflict } from './isConflict';

/**
 * Creates a plan. When that seems to fail, the answer alone may have been lost, and a second try is
 * refused because of the first: then the plan that runs is the new one. If there's none to be
 * found, one of the other generation runs on unseen since a change of phase, and makes way.
 */
async function createOrFind<Plan>(
  create: () => Promise<Plan | undefined>,
  findLatest: () => Promise<Plan | null | undefined>,
  endUnseen?: () => Promise<void>,
): Promise<Plan | undefined> {
  const isSamePerson = rememberPerson();
  let isRefused = false;
  try {
    return await create();
  } catch (error) {
    isRefused = isConflict(error);
    PfpLog.error(
      isRefused
        ? 'Error in createPlan - status 409 (conflict). This user already has an ACTIVE plan!'
        : `Error in createPlan - ${describeError(error)}`,
    );
  }
  if (!isSamePerson()) return undefined;

  dropLoadsUnderWay();
  const latest = await findLatest();
  if (latest && doesUserHaveActivePlan()) return latest;
  // If the search has failed, the plan may be the person's new one.
  if (latest === undefined || !isRefused || !endUnseen) return undefined;
  return createOrFind(() => endUnseen().finally(createPersonCheck()).then(create), findLatest);
}

/** Creates a plan of the first generation, up to "BETA 1". */
export const createAndStorePlan = (): Promise<PfpLatestPlan | undefined> =>
  createOrFind(
    async () => {
      const answer = await healthRecClientInvoker.createPlan();
      dropLoadsUnderWay();
      if (answer.status !== 'ACTIVE') {
        recordUnexpectedError(`createPlanV1UnexpectedStatus-${answer.status}-createAndStorePlan`);
        return undefined;
      }
      PfpLog.debug(`Plan created: ${JSON.stringify(answer)}`);
      return storeLatestPlan(answer);
    },
    fetchAndStoreLatestPlan,
    healthRecClientInvoker.cancelPlanV2,
  );

/** Creates a plan of the second generation, from "BETA 2" on. */
export const createAndStoreFitnessProgram = (
  request: CreatePlanV2Request,
): Promise<PfpFitnessProgram | undefined> =>
  createOrFind(
    async () => {
      const answer = await healthRecClientInvoker.createPlanV2(request);
      dropLoadsUnderWay();
      PfpLog.debug(`Fitness program created: ${JSON.stringify(answer)}`);
      return storeFitnessProgram(answer);
    },
    fetchAndStoreFitnessProgram,
    healthRecClientInvoker.cancelPlan,
  );

/** Changes a plan of the second generation, from "BETA 2" on. */
export async function editAndStoreFitnessProgram(
  request: EditPlanV2Request,
): Promise<PfpFitnessProgram | undefined> {
  try {
    const answer = await healthRecClientInvoker.editPlanV2(request);
    dropLoadsUnderWay();
    PfpLog.debug(`Edit fitness program completed: ${JSON.stringify(answer)}`);
    const program = storeFitnessProgram(answer);
    // Another number of workouts a week may bring other workouts.
    void fetchAndStoreWeeklyPlan();
    return program;
  } catch (error) {
    PfpLog.error(`Error in Edit fitness program - ${describeError(error)}`);
    return undefined;
  }
}
