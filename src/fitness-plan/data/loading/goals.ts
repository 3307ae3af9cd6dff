import { isTooYoungForScans } from '#body-scan';
import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import {
  dispatchPFPAction,
  isPfpVersionBefore,
  PfpLog,
  recordUnexpectedError,
} from '#fitness-plan/base';
import { ask, createLoader } from '#fitness-plan/enrolment';
import {
  BenchmarkTypeEnum,
  healthRecClientInvoker,
  OutcomeGoalTypeEnum,
} from '#fitness-plan/service';

/** Loads the goals and preferences of a plan of the first generation, up to "BETA 1". */
export const fetchAndStoreGoalsAndPreferences = createLoader(
  'fetchAndStoreGoalsAndPreferences',
  async () => {
    const answer = await ask(() => healthRecClientInvoker.getFitnessGoalsAndPreferences());
    if (!answer) {
      PfpLog.debug('Goals and Preferences are empty.');
      dispatchPFPAction(pfpActionCreators.saveGoalsAndPreferences());
      return null;
    }

    const { outcomeGoal, adherenceGoal, workoutDuration, fitnessLevel } = answer;
    const { from, to } = adherenceGoal?.inApp?.range ?? {};
    if (from === undefined || to === undefined) throw new Error('The weekly goal is missing.');
    const minutes = workoutDuration?.range;
    const goals = {
      outcomeGoal: {
        type: outcomeGoal?.type ?? OutcomeGoalTypeEnum.NOGOAL,
        metrics: outcomeGoal?.metrics ?? [],
      },
      workoutTypes: answer.workoutTypes ?? [],
      workoutDuration:
        minutes?.from === undefined || minutes.to === undefined
          ? undefined
          : { range: { from: minutes.from, to: minutes.to } },
      equipment: answer.equipment ?? [],
      adherenceGoal: { inApp: { range: { from, to } } },
      fitnessLevel,
    };
    PfpLog.debug(`Goals and Preferences received: ${JSON.stringify(goals)}`);
    dispatchPFPAction(pfpActionCreators.saveGoalsAndPreferences(goals));
    return goals;
  },
);

/** The days on which the next measurements are due. */
export interface BenchmarkDates {
  nextRestingHeartRateAssessmentDate?: string;
  nextManualWeightEntryDate?: string;
  nextBodyScanDate?: string;
  nextMovementAssessmentDate?: string;
}

interface DatedAssessment {
  date?: string;
  assessmentType?: string;
}

function transformToBenchmarkRecommendations(
  assessments: readonly DatedAssessment[],
): BenchmarkDates {
  const dateOf = (type: string) =>
    assessments.find(({ assessmentType }) => assessmentType === type)?.date;
  return {
    nextRestingHeartRateAssessmentDate: dateOf('RestingHeartRate'),
    nextManualWeightEntryDate: dateOf('ManualWeightEntry'),
    nextBodyScanDate: dateOf('BodyScan'),
    nextMovementAssessmentDate: dateOf('Movement'),
  };
}

/**
 * Asks when measurements are due for a goal that isn't the plan's yet. It stores nothing, and
 * rejects when it fails.
 */
export async function fetchBenchmarkRecommendationsByGoal(
  goal: OutcomeGoalTypeEnum,
): Promise<BenchmarkDates> {
  const answer = await healthRecClientInvoker.getBenchmarksRecommendationsV2(goal);
  return transformToBenchmarkRecommendations(answer.recommendedContent);
}

async function fetchDatesBeforeBeta2(): Promise<BenchmarkDates> {
  const { recommendedContent } = await ask(() =>
    healthRecClientInvoker.getBenchmarksRecommendations(getPfpDomain().latestPlan?.id),
  );
  const dateOf = (type: string) =>
    recommendedContent.find(({ contentType }) => contentType === type)?.date;
  const nextBodyScanDate = dateOf(BenchmarkTypeEnum.BODYSCAN);
  const nextMovementAssessmentDate = dateOf(BenchmarkTypeEnum.MOVEMENTSCAN);
  if (!nextBodyScanDate || !nextMovementAssessmentDate) {
    throw new Error('The date of a measurement is missing.');
  }
  return { nextBodyScanDate, nextMovementAssessmentDate };
}

async function fetchDatesFromBeta2(): Promise<BenchmarkDates | null> {
  if (!getPfpDomain().fitnessProgram?.status.isActive) {
    PfpLog.debug('Without a running program no measurement is due.');
    return null;
  }
  const answer = await ask(() => healthRecClientInvoker.getBenchmarksRecommendationsV2());
  return transformToBenchmarkRecommendations(answer.recommendedContent);
}

/** Loads the dates of the running plan's measurements. */
export const fetchAndStoreBenchmarksRecommendations = createLoader(
  'fetchAndStoreBenchmarksRecommendations',
  async () => {
    PfpLog.debug('Getting next necessary benchmarks dates for PFP');
    const isBeforeBeta2 = await isPfpVersionBefore('BETA 2');
    const dates = await (isBeforeBeta2 ? fetchDatesBeforeBeta2() : fetchDatesFromBeta2());
    if (!dates) return null;
    // Without a date, the person isn't invited to a scan.
    if (dates.nextBodyScanDate && (await ask(isTooYoungForScans))) {
      dates.nextBodyScanDate = undefined;
    }

    PfpLog.debug(`Received benchmark recommendations - ${JSON.stringify(dates)}`);
    dispatchPFPAction(
      pfpActionCreators.saveBenchmarksRecommendations(
        dates.nextRestingHeartRateAssessmentDate,
        dates.nextManualWeightEntryDate,
        dates.nextBodyScanDate,
        dates.nextMovementAssessmentDate,
      ),
    );
    return dates;
  },
  (name, error) => recordUnexpectedError(`${error}-${name}`),
);
