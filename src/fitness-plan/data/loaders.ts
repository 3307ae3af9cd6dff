import type {
  PfpAdherenceRecord,
  PfpFitnessProgram,
  PfpGoalsAndPreferences,
  PfpLatestPlan,
  PfpWeeklyPlan,
} from '#fitness-plan';
import type { FitnessProgramV2Response, OutcomeGoalTypeEnum } from '#fitness-plan/service';

// Not built yet: nothing is known.

/** The days on which a goal's next measurements are due. */
export interface BenchmarkDates {
  nextRestingHeartRateAssessmentDate?: string;
  nextManualWeightEntryDate?: string;
  nextBodyScanDate?: string;
  nextMovementAssessmentDate?: string;
}

// None of these reject. Each answers what it has stored, null when the service has none, and
// undefined when it has failed: then the slice stays as it was.

export const fetchAllPfpData = async (): Promise<void> => {};
export const fetchPFPDataIfOutdated = async (): Promise<void> => {};
export const fetchAndStoreLatestPlan = async (): Promise<PfpLatestPlan | null | undefined> =>
  undefined;
export const fetchAndStoreFitnessProgram = async (): Promise<
  PfpFitnessProgram | null | undefined
> => undefined;
/** Undefined for an answer that lacks what makes a program. */
export const storeFitnessProgram = (
  _answer: FitnessProgramV2Response,
): PfpFitnessProgram | undefined => undefined;
export const fetchAndStoreGoalsAndPreferences = async (): Promise<
  PfpGoalsAndPreferences | null | undefined
> => undefined;
export const fetchAndStoreAdherence = async (): Promise<
  readonly PfpAdherenceRecord[] | undefined
> => undefined;
/** The set's id. */
export const fetchAndStoreFitnessRecommendations = async (): Promise<string | undefined> =>
  undefined;
export const fetchAndStoreBenchmarksRecommendations = async (): Promise<
  BenchmarkDates | null | undefined
> => undefined;
/** Without a week, this one. */
export const fetchAndStoreWeeklyPlan = async (
  _planWeek?: number,
): Promise<PfpWeeklyPlan | undefined> => undefined;

/** For a goal that isn't the plan's yet. Stores nothing, and rejects when it fails. */
export const fetchBenchmarkRecommendationsByGoal = async (
  _goal: OutcomeGoalTypeEnum,
): Promise<BenchmarkDates> => ({});

/** Loads the plan first if nobody has. No, too, when nobody can tell. */
export const safelyCheckUserHasActivePlan = async (): Promise<boolean> => false;
