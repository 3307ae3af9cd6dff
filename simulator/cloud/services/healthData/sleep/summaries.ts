import type { DateTime } from 'luxon';

import type { Night, SleepStage } from '#simulator/people';

import { meanOf } from '../dataPoints';
import { nightOn } from './nights';

const BAND_TYPE = 'C5VJ8R3NZ6HGDE';
const STAGES = { awake: 'Wake', light: 'Light', deep: 'Deep', rem: 'REM' };
const GOOD_NIGHT_MS = 8 * 3_600_000;

const iso = (time: number) => new Date(time).toISOString();
const lengthOf = (stages: SleepStage[]) =>
  stages.reduce((sum, { start, end }) => sum + end - start, 0);

/** By the field that has them in a summary. */
function figuresOf({ start, end, stages }: Night): Record<string, number> {
  const timeIn = (stage: SleepStage['stage']) =>
    lengthOf(stages.filter((one) => one.stage === stage));
  const inBed = end - start;
  const awake = timeIn('awake');
  const asleep = inBed - awake;
  const beforeSleep = stages[0]?.stage === 'awake' ? lengthOf(stages.slice(0, 1)) : 0;
  const shareOf = (duration: number) => (100 * duration) / asleep;

  return {
    sleepScore: Math.min(100, (100 * asleep) / GOOD_NIGHT_MS),
    sleepDuration: asleep,
    inBedDuration: inBed,
    deepSleepDuration: timeIn('deep'),
    lightSleepDuration: timeIn('light'),
    remSleepDuration: timeIn('rem'),
    unknownSleepDuration: 0,
    deepSleepPercentage: shareOf(timeIn('deep')),
    lightSleepPercentage: shareOf(timeIn('light')),
    remSleepPercentage: shareOf(timeIn('rem')),
    sleepOnsetLatency: beforeSleep,
    wakeAfterSleepOnsetDuration: awake - beforeSleep,
    sleepAwakenings: stages.slice(1).filter(({ stage }) => stage === 'awake').length,
    sleepEfficiency: (100 * asleep) / inBed,
  };
}

const quantity = (amount: number) => ({ amount, unit: 'Scalar' });

function nightsOf(personId: string, days: DateTime<true>[]) {
  return days.flatMap((day) => {
    const known = nightOn(personId, day);
    return known ? { timeString: day.toISODate(), ...known, figures: figuresOf(known.night) } : [];
  });
}

function summaryOfDay(personId: string, days: DateTime<true>[]) {
  const [found] = nightsOf(personId, days);
  if (!found) return null;

  return {
    __typename: 'DailySleepSummary',
    ...Object.fromEntries(
      Object.entries(found.figures).map(([name, value]) => [name, quantity(value)]),
    ),
    lastModifiedTime: iso(found.modifiedAt),
    isSimplifiedSleep: false,
    temperatureNeedsBaseline: false,
    stageIntervals: found.night.stages.map(({ stage, start, end }) => ({
      stage: STAGES[stage],
      startTime: iso(start),
      endTime: iso(end),
    })),
    sourceAttributes: { __typename: 'SleepSourceAttributesDevice', deviceTypeId: BAND_TYPE },
    editSessionType:
      found.edit && (found.edit === 'Reverted' ? 'OverwrittenByEditedSleep' : 'EditedSleep'),
    editSleepAction: {
      __typename: 'EditSleepActionAllowed',
      enablePerceivedAccuracyFeedback: true,
    },
  };
}

/** A figure is the average night's, and has a point for each night. */
function describeNights(personId: string, days: DateTime<true>[]) {
  const nights = nightsOf(personId, days);
  const [first] = nights;
  if (!first) return null;

  const fields = Object.keys(first.figures).flatMap((name) => {
    const points = nights.map(({ timeString, figures }) => ({
      timeString,
      value: figures[name] ?? 0,
    }));
    const sent = points.map(({ timeString, value }) => ({ timeString, data: quantity(value) }));
    return [[name, quantity(meanOf(points))] as const, [`${name}DataPoints`, sent] as const];
  });
  return Object.fromEntries(fields);
}

function summaryOfWeek(personId: string, days: DateTime<true>[]) {
  const nights = describeNights(personId, days);
  return nights && { __typename: 'WeeklySleepSummary', ...nights };
}

function summaryOfMonth(personId: string, days: DateTime<true>[]) {
  const nights = describeNights(personId, days);
  return nights && { __typename: 'MonthlySleepSummary', ...nights };
}

/** Null for a period without a night. */
export const sleepSummaryOf = { Day: summaryOfDay, Week: summaryOfWeek, Month: summaryOfMonth };
