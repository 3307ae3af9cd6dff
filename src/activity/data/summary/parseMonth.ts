import { extractActivitySummaryWorkouts } from '../sessions/ActivitySummaryWorkout';
import type { ActivitySummarySchemaMonth } from './ActivitySummarySchema';
import { recordParseQuality } from './metrics';
import type { MonthAnswer } from './queries';
import { count, points } from './shapes';

export function parseMonth(answer: MonthAnswer): ActivitySummarySchemaMonth {
  const month = answer.activitySummary;
  recordParseQuality('M', month);

  return {
    type: 'M',
    biometrics: {
      ActivityScore: count(month?.activityCompositeScore?.average),
      Steps: count(month?.steps?.average),
      MaxHeartRate: count(month?.maxHeartRate?.average),
      RestingHeartRate: count(month?.restingHeartRate?.average),
      Calories: count(month?.calories?.average),
    },
    graphDataPoints: {
      ActivityScore: points(month?.activityCompositeScoreWeeklyBreakdown),
      Steps: points(month?.stepsDailyBreakdown),
      MaxHeartRate: points(month?.maxHeartRateDailyBreakdown),
      RestingHeartRate: points(month?.restingHeartRateDailyBreakdown),
      Calories: points(month?.caloriesDailyBreakdown),
      High: points(month?.intenseDurationWeeklyBreakdown),
      Medium: points(month?.moderateDurationWeeklyBreakdown),
      Low: points(month?.lightDurationWeeklyBreakdown),
      None: points(month?.sedentaryActivityDailyBreakdown),
    },
    intensityDurations: {
      High: count(month?.intenseSummary?.average),
      Medium: count(month?.moderateSummary?.average),
      Low: count(month?.lightSummary?.average),
      None: count(month?.sedentarySummary?.average),
    },
    intensityScores: {
      High: count(month?.vigorousActivityScore?.sum),
      Medium: count(month?.moderateActivityScore?.sum),
      Low: count(month?.lightStepsActivityScore?.sum),
      None: count(month?.sedentaryActivityScore?.sum),
    },
    workouts: answer.workouts && extractActivitySummaryWorkouts(answer.workouts.edges),
  };
}
