import type { DateTime } from 'luxon';

import { figuresOfDays, type DayFigures } from '../healthData/activity/figuresOfDays';
import { nightOn } from '../healthData/sleep/nights';
import { figuresOfNight } from '../healthData/sleep/summaries';
import type { MetricKey } from '../programCatalog/content/metrics';
import type { Goal } from '../programCatalog/content/programs';

// What the health data service holds, day by day. Nothing for a day without data.

type Measure = (personId: string, day: DateTime<true>) => number | undefined;

const ofActivity =
  (read: (totals: DayFigures['totals']) => number | null): Measure =>
  (personId, day) => {
    const [figures] = figuresOfDays(personId, [day]);
    return (figures && read(figures.totals)) ?? undefined;
  };

/** Reads a figure of the night that ended on that day. */
const ofSleep =
  (name: string): Measure =>
  (personId, day) => {
    const known = nightOn(personId, day);
    return known && figuresOfNight(known.night)[name];
  };

const steps = ofActivity((totals) => totals.steps);
const sleepDuration = ofSleep('sleepDuration');

export const measureGoal: Readonly<Record<Goal['metric'], Measure>> = {
  STEPS: steps,
  SLEEPDURATION: sleepDuration,
  ACTIVITYINTENSITYDURATION: ofActivity(({ lightSummary, moderateSummary, intenseSummary }) =>
    lightSummary === null ? null : lightSummary + (moderateSummary ?? 0) + (intenseSummary ?? 0),
  ),
};

/** Metrics that a program's results include. Body fat and tone have their own pages. */
export const MEASURES: Readonly<
  Partial<Record<MetricKey, readonly [unit: string, measure: Measure]>>
> = {
  Steps: ['Count', steps],
  ActivityCompositeScore: ['Count', ofActivity((totals) => totals.activityCompositeScore)],
  ModerateSummary: ['DurationMilliseconds', ofActivity((totals) => totals.moderateSummary)],
  RestingHeartRate: ['BeatsPerMinute', ofActivity((totals) => totals.restingHeartRate)],
  SleepDuration: ['DurationMilliseconds', sleepDuration],
  SleepScore: ['Count', ofSleep('sleepScore')],
  WakeAfterSleepOnsetDuration: ['DurationMilliseconds', ofSleep('wakeAfterSleepOnsetDuration')],
};
