// Compares a check-in with the earlier ones. Those come first in each series, in the given order.

import type { WorkoutsAIExercise } from '#biometrics/requests';
import { WorkoutsAIMovementsTrend as Trend } from '#platform/health-data';

/**
 * The trend comes with the input and is used for good form. The trend of the repetitions is
 * calculated here instead.
 */
interface Results {
  totalReps: number;
  goodFormReps: number;
  weekOverWeekTrend: Trend | null;
}

/**
 * One check-in, with its totals over all exercises and those of each exercise.
 */
export interface RepetitionSummary {
  displayDateString: string;
  aggregatedResults: Results;
  exerciseResults: { exercise: WorkoutsAIExercise; aggregatedResults: Results }[];
}

/**
 * The last point is the current check-in, and `trend` compares it with the point before.
 */
export interface RepetitionSeries {
  dataPoints: { x: string; y: number }[];
  trend: Trend;
  /** The difference between the last two check-ins, without a sign. Null for the first one. */
  totalDifference: number | null;
}

/**
 * The date string is empty if there's no earlier check-in.
 */
export interface ExerciseSummary {
  exercise: WorkoutsAIExercise;
  totalReps: RepetitionSeries;
  goodFormPercentage: RepetitionSeries;
  previousCheckInDateString: string;
}

/**
 * 37 good ones of 45 are 82.2, so 82. Without repetitions it's 0, which avoids dividing by zero.
 */
function calculateGoodRepsPercentage(totalReps: number, goodFormReps: number): number {
  return totalReps > 0 ? Math.round((goodFormReps * 100) / totalReps) : 0;
}

/**
 * A previous count of 0 is treated like a missing one, so 7 after 0 is NoPreviousData and not an
 * improvement.
 */
function getWeekOverWeekTrendForTotalReps(current: number, previous?: number | null): Trend {
  if (!previous) return Trend.NoPreviousData;
  if (current === previous) return Trend.NoChange;
  return current > previous ? Trend.Improvement : Trend.Deterioration;
}

function createSeries(
  current: RepetitionSummary,
  earlier: readonly RepetitionSummary[],
  read: (summary: RepetitionSummary) => number,
): RepetitionSeries {
  const dataPoints = [...earlier, current].map((one) => ({
    x: one.displayDateString,
    y: read(one),
  }));
  // The current check-in is last, so this is the latest earlier one, or undefined if there is
  // none. The difference tests for undefined, so a previous 0 still counts: 7 after 0 differs by
  // 7.
  const previous = dataPoints.at(-2)?.y;
  return {
    dataPoints,
    trend: getWeekOverWeekTrendForTotalReps(read(current), previous),
    totalDifference: previous === undefined ? null : Math.abs(read(current) - previous),
  };
}

export function parseTotalRepsSummaries(
  current: RepetitionSummary,
  earlier: readonly RepetitionSummary[],
): RepetitionSeries {
  return createSeries(current, earlier, ({ aggregatedResults }) => aggregatedResults.totalReps);
}

export function parseExerciseSummaries(
  current: RepetitionSummary,
  earlier: readonly RepetitionSummary[],
): ExerciseSummary[] {
  // Relies on the order of `earlier`, whose last entry must be the most recent.
  const previous = earlier.at(-1);

  // Exercises come from the current check-in. One that was done just in earlier check-ins gets no
  // summary.
  return current.exerciseResults.map(({ exercise, aggregatedResults: { weekOverWeekTrend } }) => {
    const seriesOf = (read: (results: Results) => number) =>
      createSeries(current, earlier, ({ exerciseResults }) => {
        // An exercise that a check-in lacks counts as 0, which keeps one point for each check-in
        // in every series.
        const found = exerciseResults.find((result) => result.exercise === exercise);
        return found ? read(found.aggregatedResults) : 0;
      });

    // The given trend must follow the spread, because it replaces the one calculated from the
    // percentages. At a first check-in it's ignored.
    return {
      exercise,
      totalReps: seriesOf(({ totalReps }) => totalReps),
      goodFormPercentage: {
        ...seriesOf((each) => calculateGoodRepsPercentage(each.totalReps, each.goodFormReps)),
        trend: (previous && weekOverWeekTrend) ?? Trend.NoPreviousData,
      },
      previousCheckInDateString: previous?.displayDateString ?? '',
    };
  });
}
