// Maya's figures in the form that graphs take.

import { DateTime } from 'luxon';

import type { TimeWindow } from '#platform/relative-time';
import { epochsBetween, nightEndingOn, stepsOn } from '#simulator/people';
import type { HypnogramData, HypnogramStage } from '#ui/biometrics';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * One point of a graph; startTime is an ISO string in UTC, as toIso writes it.
 */
export interface Reading {
  startTime: string;
  value: number;
}

const PERSON = 'person-maya';

/**
 * nightOf passes on the stage names of the simulated night without translating them, so these keys
 * have to be the names used there.
 */
export const STAGES: HypnogramStage[] = [
  { stage: 'awake', title: 'Awake', intervalColor: colors.tropical300, muteColor: colors.core600 },
  { stage: 'rem', title: 'REM', intervalColor: colors.space500 },
  { stage: 'light', title: 'Light', intervalColor: colors.space300 },
  { stage: 'deep', title: 'Deep', intervalColor: colors.space400 },
];

const toIso = (milliseconds: number) => new Date(milliseconds).toISOString();

/**
 * Reads each finished part of the window: the hours of a day, the days of a week or a month, the
 * months of a year.
 */
function readEach(window: TimeWindow, read: (start: DateTime) => number): Reading[] {
  // Luxon's plus() takes this unit as a computed key. Days and months move by the calendar, so a
  // day that is 23 or 25 hours long still counts as one step.
  const unit = ({ D: 'hours', W: 'days', M: 'days', Y: 'months' } as const)[window.granularity];
  // No part that starts after the present is read. With a window that starts at midnight, at 10:30
  // the hours 0 to 10 give eleven readings.
  const end = DateTime.min(window.endTime, DateTime.now());
  const readings: Reading[] = [];
  for (let start = window.startTime; start < end; start = start.plus({ [unit]: 1 })) {
    readings.push({ startTime: toIso(start.toMillis()), value: read(start) });
  }
  return readings;
}

/** A value from -1 to 1 that varies with the day, and is the same at each visit. */
const wobble = (time: DateTime) => Math.sin(time.ordinal * 1.7 + time.hour / 2);

/**
 * Sums the steps of each hour or day from the person's slots. A year has only invented figures, so
 * its months don't add up from the days.
 */
export function stepsIn(window: TimeWindow): Reading[] {
  return readEach(window, (start) => {
    // As wobble stays between -1 and 1, a month lies between 6200 and 9800.
    if (window.granularity === 'Y') return Math.round(8000 + 1800 * wobble(start));
    // The slots come for a whole day, so a day window keeps just those of the hour being read.
    // getHours() uses the device's time zone, so the window must be in that zone for the hours to
    // match.
    return stepsOn(PERSON, start.startOf('day'))
      .filter(
        (slot) => window.granularity !== 'D' || new Date(slot.start).getHours() === start.hour,
      )
      .reduce((sum, slot) => sum + slot.steps, 0);
  });
}

/**
 * A day shows the single epochs; longer windows get one invented value for each part, from 55 to
 * 61.
 */
export function heartRatesIn(window: TimeWindow): Reading[] {
  if (window.granularity !== 'D') {
    return readEach(window, (start) => Math.round(58 + 3 * wobble(start)));
  }
  return epochsBetween(PERSON, window.startTime, window.endTime.toMillis() + 1).map((epoch) => ({
    startTime: toIso(epoch.start),
    value: epoch.heartRate,
  }));
}

/**
 * Values run from -1.6 to 1.6 and are not rounded, so they can fall below zero.
 */
export function temperaturesIn(window: TimeWindow): Reading[] {
  return readEach(window, (start) => 1.6 * wobble(start));
}

export function nightOf(day: TimeWindow): HypnogramData {
  // Without a night for this day the intervals are an empty list, not null.
  const stages = nightEndingOn(PERSON, day.startTime)?.stages ?? [];
  return {
    intervals: stages.map(({ stage, start, end }) => ({
      stage,
      startTime: toIso(start),
      endTime: toIso(end),
    })),
  };
}
