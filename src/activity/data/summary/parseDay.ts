import { printRelativeTime, type RelativeTime } from '#platform/relative-time';

import { available } from '../features';
import { extractActivitySummaryWorkouts } from '../sessions/ActivitySummaryWorkout';
import type { ActivitySummarySchemaDay } from './ActivitySummarySchema';
import { recordParse, recordParseQuality } from './metrics';
import { DAY_QUANTITIES, DURATIONS, type DayAnswer } from './queries';
import { duration, hourlyPoints, points, quantity } from './shapes';

function recordQuality(day: DayAnswer['activitySummary']) {
  recordParseQuality('D', day, [...DAY_QUANTITIES, ...DURATIONS]);
  for (const field of DURATIONS) {
    for (const hour of day?.[field]?.hourlyBreakdown ?? []) recordParse('D', field, hour ? 1 : 0);
  }
}

export function parseDay(answer: DayAnswer, period: RelativeTime): ActivitySummarySchemaDay {
  const day = answer.activitySummary;
  const date = printRelativeTime(period);
  const heartRates = points(day?.averageHeartRateBreakdown);
  const highestHeartRate = available(day?.maxHeartRateBreakdown?.maxDataPoint);
  recordQuality(day);

  return {
    type: 'D',
    biometrics: {
      ActivityScore: quantity(day?.activityCompositeScore),
      Steps: quantity(day?.steps),
      MaxHeartRate: quantity(day?.maxHeartRate),
      RestingHeartRate: quantity(day?.restingHeartRate),
      Calories: quantity(day?.calories),
    },
    graphDataPoints: {
      Steps: points(day?.stepsBreakdown),
      MaxHeartRate: heartRates,
      RestingHeartRate: heartRates,
      Calories: points(day?.caloriesBreakdown),
      High: hourlyPoints(day?.intenseSummary, date),
      Medium: hourlyPoints(day?.moderateSummary, date),
      Low: hourlyPoints(day?.lightSummary, date),
      None: hourlyPoints(day?.sedentarySummary, date),
    },
    maxDataPoints: { MaxHeartRate: highestHeartRate, RestingHeartRate: highestHeartRate },
    intensityDurations: {
      High: duration(day?.intenseSummary),
      Medium: duration(day?.moderateSummary),
      Low: duration(day?.lightSummary),
      None: duration(day?.sedentarySummary),
    },
    intensityScores: {
      High: quantity(day?.vigorousActivityScore),
      Medium: quantity(day?.moderateActivityScore),
      Low: quantity(day?.lightStepsActivityScore),
      None: quantity(day?.sedentaryActivityScore),
    },
    workouts: answer.workouts && extractActivitySummaryWorkouts(answer.workouts.edges),
  };
}
