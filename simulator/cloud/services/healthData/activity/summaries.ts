import type { DateTime } from 'luxon';

import {
  aggregateOf,
  breakdownOf,
  highestOf,
  hourlyPoints,
  meanOf,
  pointsOf,
  sumOf,
  type Reading,
} from '../dataPoints';
import { progressiveGoalsOf } from '../slices/activityGoal';
import { figuresOfDays, type DayFigures } from './figuresOfDays';

type Total = keyof DayFigures['totals'];

const byDay = (days: DayFigures[], total: Total) => pointsOf(days, ({ totals }) => totals[total]);

function describeDay({ day, readings, totals }: DayFigures) {
  const quantity = (total: Total, unit = 'Scalar') =>
    totals[total] === null ? null : { amount: totals[total], unit };
  const byHour = (some: Reading[], join = sumOf) => breakdownOf(hourlyPoints(day, some, join));
  const duration = (total: Total, some: Reading[]) => {
    const whole = quantity(total, 'Duration_Milliseconds');
    const hours = hourlyPoints(day, some).map(({ sparseIndex, value }) => ({
      hour: sparseIndex,
      value,
    }));
    return whole && { ...whole, hourlyBreakdown: hours };
  };

  return {
    __typename: 'DailyActivitySummary',
    activityCompositeScore: quantity('activityCompositeScore'),
    vigorousActivityScore: quantity('vigorousActivityScore'),
    moderateActivityScore: quantity('moderateActivityScore'),
    lightStepsActivityScore: quantity('lightStepsActivityScore'),
    sedentaryActivityScore: quantity('sedentaryActivityScore'),
    steps: quantity('steps', 'Count'),
    calories: quantity('calories', 'Energy_Kilocalorie'),
    maxHeartRate: quantity('maxHeartRate', 'BeatsPerMinute'),
    restingHeartRate: quantity('restingHeartRate', 'BeatsPerMinute'),
    intenseSummary: duration('intenseSummary', readings.intense),
    moderateSummary: duration('moderateSummary', readings.moderate),
    lightSummary: duration('lightSummary', readings.light),
    sedentarySummary: duration('sedentarySummary', readings.sedentary),
    stepsBreakdown: byHour(readings.steps),
    caloriesBreakdown: byHour(readings.calories),
    averageHeartRateBreakdown: byHour(readings.heartRates, meanOf),
    maxHeartRateBreakdown: byHour(readings.heartRates, highestOf),
  };
}

/** The fields that the summaries of weeks and months share. */
function describeDays(days: DayFigures[]) {
  const aggregate = (total: Total) => aggregateOf(byDay(days, total));
  const breakdown = (total: Total) => breakdownOf(byDay(days, total));

  return {
    activityCompositeScore: aggregate('activityCompositeScore'),
    vigorousActivityScore: aggregate('vigorousActivityScore'),
    moderateActivityScore: aggregate('moderateActivityScore'),
    lightStepsActivityScore: aggregate('lightStepsActivityScore'),
    sedentaryActivityScore: aggregate('sedentaryActivityScore'),
    steps: aggregate('steps'),
    calories: aggregate('calories'),
    maxHeartRate: aggregate('maxHeartRate'),
    restingHeartRate: aggregate('restingHeartRate'),
    intenseSummary: aggregate('intenseSummary'),
    moderateSummary: aggregate('moderateSummary'),
    lightSummary: aggregate('lightSummary'),
    sedentarySummary: aggregate('sedentarySummary'),
    stepsDailyBreakdown: breakdown('steps'),
    caloriesDailyBreakdown: breakdown('calories'),
    maxHeartRateDailyBreakdown: breakdown('maxHeartRate'),
    restingHeartRateDailyBreakdown: breakdown('restingHeartRate'),
    sedentaryActivityDailyBreakdown: breakdown('sedentarySummary'),
  };
}

function summaryOfDay(personId: string, days: DateTime<true>[]) {
  return { ...figuresOfDays(personId, days).map(describeDay)[0] };
}

function summaryOfWeek(personId: string, dates: DateTime<true>[]) {
  const days = figuresOfDays(personId, dates);
  const breakdown = (total: Total) => breakdownOf(byDay(days, total));
  const points = sumOf(byDay(days, 'activityCompositeScore'));

  return {
    __typename: 'WeeklyActivitySummary',
    ...describeDays(days),
    activityScoreV2: {
      __typename: 'QuantityBiometric',
      goals: dates[0] ? progressiveGoalsOf(personId, points, dates[0]) : null,
    },
    intenseActivityDailyBreakdown: breakdown('intenseSummary'),
    moderateActivityDailyBreakdown: breakdown('moderateSummary'),
    lightActivityDailyBreakdown: breakdown('lightSummary'),
    vigorousActivityScoreDailyBreakdown: breakdown('vigorousActivityScore'),
    moderateActivityScoreDailyBreakdown: breakdown('moderateActivityScore'),
    lightStepsActivityScoreDailyBreakdown: breakdown('lightStepsActivityScore'),
    sedentaryActivityScoreDailyBreakdown: breakdown('sedentaryActivityScore'),
  };
}

/**
 * A month's summary. Its weeks are whole, even if they extend into another month, so they match the
 * weeks' own pages.
 */
function summaryOfMonth(personId: string, dates: DateTime<true>[]) {
  const weeks = dates
    .filter(({ day, weekday }) => day === 1 || weekday === 1)
    .map((date) => {
      const day = date.startOf('week');
      const seven = Array.from({ length: 7 }, (_, days) => day.plus({ days }));
      return { day, days: figuresOfDays(personId, seven) };
    });
  const days = weeks
    .flatMap((week) => week.days)
    .filter(({ day }) => day.month === dates[0]?.month);

  const byWeek = (total: Total) =>
    pointsOf(weeks, (week) => aggregateOf(byDay(week.days, total))?.sum ?? null);
  const overWeeks = (total: Total) => {
    const aggregate = aggregateOf(byDay(days, total));
    return aggregate && { ...aggregate, average: meanOf(byWeek(total)) };
  };

  return {
    __typename: 'MonthlyActivitySummary',
    ...describeDays(days),
    activityCompositeScore: overWeeks('activityCompositeScore'),
    intenseSummary: overWeeks('intenseSummary'),
    moderateSummary: overWeeks('moderateSummary'),
    lightSummary: overWeeks('lightSummary'),
    activityCompositeScoreWeeklyBreakdown: breakdownOf(byWeek('activityCompositeScore')),
    intenseDurationWeeklyBreakdown: breakdownOf(byWeek('intenseSummary')),
    moderateDurationWeeklyBreakdown: breakdownOf(byWeek('moderateSummary')),
    lightDurationWeeklyBreakdown: breakdownOf(byWeek('lightSummary')),
  };
}

export const summaryOf = { Day: summaryOfDay, Week: summaryOfWeek, Month: summaryOfMonth };
