import {
  getPfpDomain,
  pfpActionCreators,
  type PfpFitnessProgram,
  type PfpLatestPlan,
} from '#fitness-plan';
import {
  dispatchPFPAction,
  isCachedPfpVersionBefore,
  momentFromDate,
  PfpLog,
  timestampToLocalDate,
} from '#fitness-plan/base';
import {
  healthRecClientInvoker,
  initializeDebugEndpointsConfig,
  OutcomeGoalTypeEnum,
  PlanStatusEnum,
  type FitnessProgramV2Response,
  type GetLatestPlanMetadataResponse,
} from '#fitness-plan/service';
import { filterMap } from '#platform/utilities';

import { ask, createLoader } from './createLoader';
import { recallPlan } from './lastPlan';

const NO_CONTENT = 204;

const isDay = (day: string | number | undefined): day is string =>
  typeof day === 'string' && momentFromDate(day).isValid;

/** Forgets the data of the plan before, so that they don't show as the new plan's. */
function forgetPlanBefore(id?: string): void {
  const { latestPlan, fitnessProgram } = getPfpDomain();
  const idBefore = latestPlan?.id ?? fitnessProgram?.programId;
  if (idBefore === undefined || idBefore === id) return;
  dispatchPFPAction(pfpActionCreators.saveAdherence());
  dispatchPFPAction(pfpActionCreators.saveFitnessRecommendations());
  dispatchPFPAction(pfpActionCreators.resetWeeklyPlans());
  dispatchPFPAction(pfpActionCreators.saveBenchmarksRecommendations());
}

/** Stores a plan of the first generation. Throws for an answer that lacks a required field. */
export function storeLatestPlan(answer: Partial<GetLatestPlanMetadataResponse>): PfpLatestPlan {
  const { id, startTimestamp, status } = answer;
  const startDate = startTimestamp && timestampToLocalDate(startTimestamp);
  if (!id || !isDay(startDate) || !status) throw new Error('The plan is incomplete.');

  const { amount, unit } = answer.structure?.duration ?? {};
  const duration = amount !== undefined && unit ? { amount, unit } : undefined;
  const plan = { id, startDate, status, duration };
  forgetPlanBefore(id);
  dispatchPFPAction(pfpActionCreators.saveLatestPlan(plan));
  return plan;
}

type Complete<Value> = { [Field in keyof Value]-?: NonNullable<Value[Field]> };

/** Returns the record, unless one of these fields is missing. */
function ifComplete<Value extends object>(
  value: Value | undefined,
  ...fields: readonly (keyof Value)[]
): Complete<Value> | undefined {
  const isComplete = (given: Value): given is Value & Complete<Value> =>
    fields.every((field) => given[field] !== undefined);
  return value && isComplete(value) ? value : undefined;
}

function readProjections({ projections }: Partial<FitnessProgramV2Response>) {
  if (!projections) return undefined;
  const { version, assessmentId, assessmentType, initialValue, target } = projections;
  return {
    version,
    assessmentId,
    assessmentType,
    initialValue,
    target: ifComplete(target, 'differenceMin', 'differenceMax'),
    milestones: filterMap(projections.milestones, ({ daysSinceStartOfPlan, projection }) => {
      const complete = ifComplete(projection, 'differenceMin', 'differenceMax');
      return daysSinceStartOfPlan === undefined || !complete
        ? null
        : { daysSinceStartOfPlan, projection: complete };
    }),
  };
}

/** Stores a plan of the second generation. Throws for an answer that lacks a required field. */
export function storeFitnessProgram(answer: Partial<FitnessProgramV2Response>): PfpFitnessProgram {
  const { programId, startDate, endDate, status } = answer;
  if (!programId || !isDay(startDate) || !isDay(endDate) || status?.isActive === undefined) {
    throw new Error('The fitness program is incomplete.');
  }

  const { adherenceGoal, assessmentSchedule, goal } = answer;
  const program: PfpFitnessProgram = {
    programId,
    version: answer.version,
    plannedDurationWeeks: answer.plannedDurationWeeks,
    startDate,
    endDate,
    userLocalTimeOffsetMinutes: answer.userLocalTimeOffsetMinutes,
    difficulty: answer.difficulty,
    status: {
      isActive: status.isActive,
      endState:
        status.endState ?? (status.isActive ? PlanStatusEnum.ACTIVE : PlanStatusEnum.COMPLETED),
    },
    goal: { ...goal, type: goal?.type ?? OutcomeGoalTypeEnum.NOGOAL },
    projections: readProjections(answer),
    assessmentSchedule: { assessments: assessmentSchedule?.assessments ?? [] },
    adherenceGoal: {
      adherenceGoalRange: ifComplete(adherenceGoal?.adherenceGoalRange, 'rangeFrom', 'rangeTo'),
      exerciseLengthMinutes: ifComplete(
        adherenceGoal?.exerciseLengthMinutes,
        'rangeFrom',
        'rangeTo',
      ),
    },
  };
  forgetPlanBefore(programId);
  dispatchPFPAction(pfpActionCreators.saveFitnessProgram(program));
  return program;
}

/** Home's cards ask for the plan before its start, so a tester's stage is read here. */
const prepare = () => Promise.all([initializeDebugEndpointsConfig(), recallPlan()]);

/** Loads the plan of the first generation, up to "BETA 1". */
export const fetchAndStoreLatestPlan = createLoader('fetchAndStoreLatestPlan', async () => {
  await ask(prepare);
  const { data, statusCode } = await ask(() => healthRecClientInvoker.getLatestPlanMetadata());
  if (statusCode === NO_CONTENT) {
    PfpLog.verbose('Latest plan metadata is empty, the user is first time user in PFP');
    forgetPlanBefore();
    dispatchPFPAction(pfpActionCreators.saveLatestPlan(null));
    return null;
  }
  PfpLog.verbose(`Latest plan metadata received: ${JSON.stringify(data)}`);
  return storeLatestPlan(data);
});

/** Loads the plan of the second generation, from "BETA 2" on. */
export const fetchAndStoreFitnessProgram = createLoader('fetchAndStoreFitnessProgram', async () => {
  await ask(prepare);
  const { data, statusCode } = await ask(() => healthRecClientInvoker.getLatestPlanMetadataV2());
  if (statusCode === NO_CONTENT) {
    PfpLog.verbose('Latest fitness program metadata is empty, the user is first time user in PFP');
    forgetPlanBefore();
    dispatchPFPAction(pfpActionCreators.saveFitnessProgram(null));
    return null;
  }
  PfpLog.verbose(`Latest fitness program metadata received: ${JSON.stringify(data)}`);
  return storeFitnessProgram(data);
});

/** Loads the plan of the generation that belongs to the person's phase. */
export const fetchAndStorePlan = (): Promise<object | null | undefined> =>
  isCachedPfpVersionBefore('BETA 2') ? fetchAndStoreLatestPlan() : fetchAndStoreFitnessProgram();
