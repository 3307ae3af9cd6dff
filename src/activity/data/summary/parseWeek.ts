import { available } from '../features';
import { extractActivitySummaryWorkouts } from '../sessions/ActivitySummaryWorkout';
import type { ActivitySummarySchemaWeek } from './ActivitySummarySchema';
import { recordParseQuality } from './metrics';
import { parseWeeklySummaryProgressiveGoalsFeature } from './progressiveGoals';
import { DAILY_SCORES, SCORES, type WeekAnswer } from './queries';
import { count, countOf, dayOfWeekPoints, points } from './shapes';
import { ActivitySummarySchemaWeekBiometricActivityScore } from './weeklyScore';

/** The week's total. 0 points count as none. */
const totalOf = (score: { sum: number | null } | null | undefined) => score?.sum || null;

export function parseWeek(answer: WeekAnswer): ActivitySummarySchemaWeek {
  const week = answer.activitySummary;
  recordParseQuality('W', week, [...SCORES, ...DAILY_SCORES, 'activityScoreV2']);

  const score = ActivitySummarySchemaWeekBiometricActivityScore.create(
    countOf(totalOf(week?.activityCompositeScore)),
    parseWeeklySummaryProgressiveGoalsFeature(week),
  );

  return {
    type: 'W',
    biometrics: {
      ActivityScore: available(score),
      Steps: count(week?.steps?.average),
      MaxHeartRate: count(week?.maxHeartRate?.average),
      RestingHeartRate: count(week?.restingHeartRate?.average),
      Calories: count(week?.calories?.average),
    },
    graphDataPoints: {
      Steps: points(week?.stepsDailyBreakdown),
      MaxHeartRate: points(week?.maxHeartRateDailyBreakdown),
      RestingHeartRate: points(week?.restingHeartRateDailyBreakdown),
      Calories: points(week?.caloriesDailyBreakdown),
      High: points(week?.intenseActivityDailyBreakdown),
      Medium: points(week?.moderateActivityDailyBreakdown),
      Low: points(week?.lightActivityDailyBreakdown),
      None: points(week?.sedentaryActivityDailyBreakdown),
    },
    intensityDurations: {
      High: count(week?.intenseSummary?.sum),
      Medium: count(week?.moderateSummary?.sum),
      Low: count(week?.lightSummary?.sum),
      None: count(week?.sedentarySummary?.average),
    },
    intensityScores: {
      High: count(totalOf(week?.vigorousActivityScore)),
      Medium: count(totalOf(week?.moderateActivityScore)),
      Low: count(totalOf(week?.lightStepsActivityScore)),
      None: count(totalOf(week?.sedentaryActivityScore)),
    },
    dailyIntensityScores: {
      High: dayOfWeekPoints(week?.vigorousActivityScoreDailyBreakdown),
      Medium: dayOfWeekPoints(week?.moderateActivityScoreDailyBreakdown),
      Low: dayOfWeekPoints(week?.lightStepsActivityScoreDailyBreakdown),
      None: dayOfWeekPoints(week?.sedentaryActivityScoreDailyBreakdown),
    },
    workouts: answer.workouts && extractActivitySummaryWorkouts(answer.workouts.edges),
  };
}
