import type { DateTime } from 'luxon';

import {
  ACTIVITY_INTENSITY_LEVELS,
  available,
  type ActivitySummarySchemaWeek,
  type IntensityLevel,
} from '#activity/data';
import {
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  interimExtractFeatureAttributeValueOrNull,
  type FeatureStatusValue,
} from '#biometrics/data';

export interface WeekBarPoint {
  x: number;
  dayOfWeekNumber: number;
  /**
   * The bar's height, which is raised if it would be too low to see. Lost points are below zero.
   */
  y: number;
  /** The points that were really earned or lost. */
  points: number;
  intensity: IntensityLevel;
  topRounded: boolean;
  bottomRounded: boolean;
}

export interface WeekTimelineProps extends Record<Lowercase<IntensityLevel>, WeekBarPoint[]> {
  /** Whether only the axes are drawn. */
  deferDataPopulation: boolean;
  axisMaxValue: number;
  nullDataCase: boolean;
  /** The first of the seven days, which needn't be a Monday. */
  startTime: DateTime;
}

export const AXIS_STEP = 10;
export const DAYS_OF_WEEK = [1, 2, 3, 4, 5, 6, 7];
const SMALLEST_BAR_SHARE = 0.05;
const STACK_FROM_BELOW = ['Low', 'Medium', 'High'] as const;

export const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

export function createActivityIntensityWeekTimelineGraphProps(
  week: Pick<ActivitySummarySchemaWeek, 'dailyIntensityScores'> | null,
  suppressesNullCase: boolean,
  startTime: DateTime,
): FeatureStatusValue<WeekTimelineProps> {
  const levels = ACTIVITY_INTENSITY_LEVELS;
  const scores = week?.dailyIntensityScores;
  if (levels.some((level) => scores?.[level].featureStatus === 'Unavailable')) {
    return DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
  }

  const daysOf = (level: IntensityLevel) =>
    interimExtractFeatureAttributeValueOrNull(scores?.[level]);
  const valueOf = (level: IntensityLevel, day: number) =>
    daysOf(level)?.findLast(({ dayOfWeek }) => dayOfWeek === day)?.value ?? 0;

  const tallestDay = Math.max(
    ...DAYS_OF_WEEK.map((day) => sum(STACK_FROM_BELOW.map((level) => valueOf(level, day)))),
  );
  const smallestBar = Math.round(tallestDay * SMALLEST_BAR_SHARE);

  function barOf(intensity: IntensityLevel, day: number): WeekBarPoint {
    const points = valueOf(intensity, day);
    const size = Math.trunc(Math.abs(points));
    const height = size > 0 ? Math.max(size, smallestBar) : 0;
    const stack = STACK_FROM_BELOW.filter((level) => valueOf(level, day) > 0);
    return {
      x: ((day - startTime.weekday + DAYS_OF_WEEK.length) % DAYS_OF_WEEK.length) + 1,
      dayOfWeekNumber: day,
      y: intensity === 'None' ? -height : height,
      points,
      intensity,
      topRounded: intensity === 'None' || intensity === stack.at(-1),
      bottomRounded: intensity === 'None' || intensity === stack[0],
    };
  }

  const barsOf = (level: IntensityLevel) =>
    daysOf(level) ? DAYS_OF_WEEK.map((day) => barOf(level, day)) : [];
  const bars = {
    high: barsOf('High'),
    medium: barsOf('Medium'),
    low: barsOf('Low'),
    none: barsOf('None'),
  };
  const highestBars = Object.values(bars).map((each) => Math.max(0, ...each.map(({ y }) => y)));

  return available({
    ...bars,
    deferDataPopulation: false,
    axisMaxValue: Math.ceil(Math.max(tallestDay, sum(highestBars)) / AXIS_STEP) * AXIS_STEP,
    nullDataCase: !suppressesNullCase && levels.some((level) => !daysOf(level)?.length),
    startTime,
  });
}
