import { DateTime } from 'luxon';
import type { ReactElement } from 'react';

import { type TimeWindow, timeWindowContainsNow } from '#platform/relative-time';
import { MINUTES_IN_HOUR, range } from '#platform/utilities';

import { boundsOf } from '../frame/bounds';
import { HorizontalAxis } from '../layers/HorizontalAxis';
import { getString } from '../strings';
import { getTimeAxisLabels, getWeeksOfMonthTickInfo } from './periodTicks';

export interface AxisInfo {
  axis: ReactElement;
  /** The smallest x that the axis covers. The largest is next. */
  min: number;
  max: number;
}

/** How a month is divided: with one x for each week, or for each day. */
export type MonthBreakdown = 'W' | 'D';
export type DayBreakdown = keyof typeof DAY_BREAKDOWNS;

interface Ticks {
  tickValues: number[];
  labels: string[];
  tickSize?: number;
  emphasizedTick?: number;
}

export const TICK_MARK_SIZE = 7;

/** How many units of x an hour has, and which hours have a label. An hour's bar is on its tick. */
export const DAY_BREAKDOWNS = {
  H: { perHour: 1, hours: [0, 6, 12, 18, 23] },
  awakeHours: { perHour: 1, hours: [6, 12, 18, 23] },
  '5m': { perHour: MINUTES_IN_HOUR / 5, hours: [0, 6, 12, 18, 24] },
  m: { perHour: MINUTES_IN_HOUR, hours: [0, 6, 12, 18, 24] },
};

function formatHour(hours: number) {
  const time = DateTime.utc().startOf('day').plus({ hours });
  const key = time.hour < 12 ? 'hour_before_noon' : 'hour_after_noon';
  return getString(key, { hour: time.toFormat('h') });
}

function ticksOfDay(breakdown: DayBreakdown, hoursLater: number): Ticks {
  const { perHour, hours } = DAY_BREAKDOWNS[breakdown];
  return {
    tickValues: hours.map((hour) => hour * perHour),
    labels: hours.map((hour) => formatHour(hour + hoursLater)),
    tickSize: TICK_MARK_SIZE,
  };
}

function ticksOfWeek(week: TimeWindow): Ticks {
  const days = range(0, 7).map((offset) => week.startTime.plus({ days: offset }));
  const today = DateTime.now().setZone(week.startTime.zone);
  return {
    tickValues: days.map((_, offset) => offset + 1),
    labels: days.map((day) => day.toFormat('ccccc')),
    ...(timeWindowContainsNow(week) && {
      emphasizedTick: days.findIndex((day) => day.hasSame(today, 'day')) + 1,
    }),
  };
}

function ticksOfMonthByDay({ endTime }: TimeWindow): Ticks {
  const tickValues = [1, 8, 15, 22, endTime.day];
  return { tickValues, labels: tickValues.map(String) };
}

function ticksOfYear({ startTime }: TimeWindow): Ticks {
  const labels = getTimeAxisLabels('Y', startTime);
  return { tickValues: range(1, labels.length + 1), labels };
}

function ticksOf(
  timeWindow: TimeWindow,
  monthBreakdown: MonthBreakdown = 'W',
  dayBreakdown: DayBreakdown = 'H',
  timeFormatAdjustment = 0,
): Ticks {
  return {
    D: () => ticksOfDay(dayBreakdown, timeFormatAdjustment),
    W: ticksOfWeek,
    M: monthBreakdown === 'D' ? ticksOfMonthByDay : getWeeksOfMonthTickInfo,
    Y: ticksOfYear,
  }[timeWindow.granularity](timeWindow);
}

/**
 * The axis of a day, week, month or year. Its x is the hour (or a part of it), the weekday, the
 * week or day of the month, or the month. `timeFormatAdjustment` moves a day's labels forward by
 * that many hours.
 */
export function createTimeAxisInfo(...args: Parameters<typeof ticksOf>): AxisInfo {
  const ticks = ticksOf(...args);
  const [min, max] = boundsOf(ticks.tickValues) ?? [1, 1];
  return { axis: <HorizontalAxis {...ticks} />, min, max };
}

/**
 * Only the axis's labels, for bars that can also go below zero: their line is the `VerticalAxis`'s
 * at 0.
 */
export function renderTimeAxis(...args: Parameters<typeof ticksOf>): ReactElement {
  return <HorizontalAxis {...ticksOf(...args)} hasLine={false} />;
}

/** The axis of a `RivuzeTimeWindowBarGraph`. Its ticks are at 1, 2, 3… */
export function renderRivuzeTimeWindowAxis({
  granularity,
  startTime,
}: Pick<TimeWindow, 'granularity' | 'startTime'>): ReactElement {
  const labels = getTimeAxisLabels(granularity, startTime);
  return <HorizontalAxis labels={labels} tickSize={TICK_MARK_SIZE} />;
}
