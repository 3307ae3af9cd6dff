/*
 * Turns a person's nights into the sleep summaries of a day, a week or a month. The requested days
 * pass through `nightsOf`, which drops days without a night and adds figures, room readings and
 * skin deviation to the rest. A day reports the first night found, while week and month share
 * `describeNights`, which averages the figures and adds a point for each night. Nothing is kept
 * between calls, and an empty period ends in null before any mean is taken.
 */
import type { DateTime } from 'luxon';

import {
  BEDSIDE_TYPE,
  readingsOfNight,
  type Night,
  type NightReadings,
  type SleepStage,
} from '#simulator/people';

import { highestOf, meanOf } from '../dataPoints';
import { roomOn } from './bedsideNights';
import { nightOn } from './nights';

const STAGES = { awake: 'Wake', light: 'Light', deep: 'Deep', rem: 'REM' };
/**
 * Eight hours, or 28,800,000 ms, of sleep make the full score of 100. Longer sleep is capped
 * there.
 */
const GOOD_NIGHT_MS = 8 * 3_600_000;
/**
 * Counted among the seven days before a night, which need not follow one another.
 */
const NIGHTS_OF_BASELINE = 3;

const iso = (time: number) => new Date(time).toISOString();
/**
 * Total length in milliseconds, and 0 for an empty list.
 */
const lengthOf = (stages: SleepStage[]) =>
  stages.reduce((sum, { start, end }) => sum + end - start, 0);

/** The night's figures, by their fields in a summary. */
export function figuresOfNight({ start, end, stages }: Night): Record<string, number> {
  // Adds up each stretch of one kind, as a stage can come back several times in a night.
  const timeIn = (stage: SleepStage['stage']) =>
    lengthOf(stages.filter((one) => one.stage === stage));
  const inBed = end - start;
  // Sleep is what remains of the time in bed after the waking time, so a gap between stages would
  // count as sleep. With 8 hours in bed and 30 minutes awake, 7.5 hours are asleep, and both score
  // and efficiency are 93.75.
  const awake = timeIn('awake');
  const asleep = inBed - awake;
  // Waking time counts as latency when the night opens with it. A night that starts in another
  // stage has a latency of 0.
  const beforeSleep = stages[0]?.stage === 'awake' ? lengthOf(stages.slice(0, 1)) : 0;
  // The stages are shares of the time asleep, not of the time in bed.
  const shareOf = (duration: number) => (100 * duration) / asleep;

  // Durations are in milliseconds. Awakenings leave out the first stage, since an awake start is
  // already told by the latency, and the rest of the waking time goes to
  // `wakeAfterSleepOnsetDuration`.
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

/** The shares of the stages are whole and make 100, as the application would cut off fractions. */
function withWholeShares(figures: Record<string, number>): Record<string, number> {
  // Light sleep takes whatever rounding leaves over, as rounding all three could miss 100. Deep
  // 20.5, REM 24.5 and light 55 become 21, 25 and 54. A missing figure counts as 0.
  const deepSleepPercentage = Math.round(figures.deepSleepPercentage ?? 0);
  const remSleepPercentage = Math.round(figures.remSleepPercentage ?? 0);
  const lightSleepPercentage = 100 - deepSleepPercentage - remSleepPercentage;
  return { ...figures, deepSleepPercentage, lightSleepPercentage, remSleepPercentage };
}

/**
 * Rounds again because the mean of whole shares can be a fraction: deep shares of 20 and 21
 * average 20.5. The shares of a single night are whole by now and stay as they are.
 */
const toQuantities = (figures: Record<string, number>) =>
  Object.fromEntries(
    Object.entries(withWholeShares(figures)).map(([name, value]) => [name, quantity(value)]),
  );

/**
 * One night's reading, under the ISO day of that night.
 */
interface Value {
  timeString: string;
  value: number;
}

const pointsOf = (values: Value[]) =>
  values.map(({ timeString, value }) => ({ timeString, data: quantity(value) }));

/** Whether a band has measured enough of the nights before to tell which temperature is usual. */
function hasBaseline(personId: string, day: DateTime): boolean {
  // Looks at the seven days before `day`, without the day itself. A day with no night gives
  // undefined and does not count.
  const sources = Array.from(
    { length: 7 },
    (_, days) => nightOn(personId, day.minus({ days: days + 1 }))?.source,
  );
  // Three band nights and four bedside nights are enough, but two band nights are not.
  return sources.filter((one) => one && one !== BEDSIDE_TYPE).length >= NIGHTS_OF_BASELINE;
}

/**
 * Keeps the order of the days, but can return fewer entries than it was given. The shares are made
 * whole here, so that a day's figures and the points of longer periods show the same numbers.
 */
function nightsOf(personId: string, days: DateTime<true>[]) {
  return days.flatMap((day) => {
    const known = nightOn(personId, day);
    if (!known) return [];
    return {
      timeString: day.toISODate(),
      ...known,
      figures: withWholeShares(figuresOfNight(known.night)),
      room: roomOn(personId, day),
      // Only a band touches the skin, so other devices have no such figure.
      skinDeviation:
        known.source === BEDSIDE_TYPE || !hasBaseline(personId, day)
          ? undefined
          : readingsOfNight(personId, day, known.night).skinDeviation,
    };
  });
}

/**
 * Derived from `nightsOf`, so a field added there is known to the readers below.
 */
type KnownNight = ReturnType<typeof nightsOf>[number];

/**
 * Leaves out nights whose reading is undefined, so they don't pull a mean down. A reading of 0
 * stays.
 */
function valuesOf(nights: KnownNight[], read: (night: KnownNight) => number | undefined): Value[] {
  return nights.flatMap((night) => {
    const value = read(night);
    return value === undefined ? [] : { timeString: night.timeString, value };
  });
}

/** The mean readings of the nights in which the room was measured. Undefined without any. */
function roomReadingsOf(nights: KnownNight[]) {
  // A night without a room gives no value. The check for an empty list comes before `meanOf`, so a
  // period without room readings answers null.
  function reading(read: (room: NightReadings['room']) => number) {
    const values = valuesOf(nights, ({ room }) => room && read(room));
    if (values.length === 0) return null;
    return {
      __typename: 'SleepEnvironmentReading',
      quantity: quantity(meanOf(values)),
      datapoints: pointsOf(values),
    };
  }

  return {
    averageTemperature: reading(({ celsius }) => celsius),
    averageHumidity: reading(({ humidityPercent }) => humidityPercent),
    averageAmbientLightLevel: reading(({ lux }) => lux),
    lightDisturbances: reading(({ lightsOn }) => lightsOn.length),
  };
}

const toInterval = ({ start, end }: { start: number; end: number }) => ({
  startTime: iso(start),
  endTime: iso(end),
});

/**
 * Takes its figures from the first night found, so the caller's order of days matters when there
 * are several.
 */
function summaryOfDay(personId: string, days: DateTime<true>[]) {
  const nights = nightsOf(personId, days);
  const [found] = nights;
  if (!found) return null;

  // Taken out of the other readings because a day adds the spans in which the light was on. It
  // stays null when the room was not measured.
  const { lightDisturbances, ...room } = roomReadingsOf(nights);
  // Undefined for a bedside night as well as for a band night without a baseline. Both answer a
  // null `skinTemperature`, and `temperatureNeedsBaseline` tells them apart, being true for the
  // band alone.
  const { skinDeviation } = found;
  return {
    __typename: 'DailySleepSummary',
    ...toQuantities(found.figures),
    ...room,
    lightDisturbances: lightDisturbances && {
      ...lightDisturbances,
      graph: { occurrences: found.room?.lightsOn.map(toInterval) },
    },
    skinTemperature:
      skinDeviation === undefined
        ? null
        : { __typename: 'SkinTemperature', deviationDuringSleep: quantity(skinDeviation) },
    lastModifiedTime: iso(found.modifiedAt),
    isSimplifiedSleep: false,
    temperatureNeedsBaseline: found.source !== BEDSIDE_TYPE && skinDeviation === undefined,
    stageIntervals: found.night.stages.map(({ stage, ...span }) => ({
      stage: STAGES[stage],
      ...toInterval(span),
    })),
    sourceAttributes: {
      __typename: 'SleepSourceAttributesDevice',
      deviceTypeId: found.source,
    },
    editSessionType:
      found.edit && (found.edit === 'Reverted' ? 'OverwrittenByEditedSleep' : 'EditedSleep'),
    editSleepAction: {
      __typename: 'EditSleepActionAllowed',
      enablePerceivedAccuracyFeedback: true,
    },
  };
}

/** Describes several nights. Each figure is the average night's, and has a point for each night. */
function describeNights(nights: KnownNight[]) {
  // The first night lends its figure names to all, which works because `figuresOfNight` gives the
  // same fields for each night.
  const [first] = nights;
  if (!first) return null;

  // Pairs each name with its values, which are used twice below: `sleepScore` holds the mean and
  // `sleepScoreDataPoints` the single nights.
  const figures = Object.keys(first.figures).map(
    (name) => [name, valuesOf(nights, (night) => night.figures[name])] as const,
  );
  const deviations = valuesOf(nights, ({ skinDeviation }) => skinDeviation);
  return {
    ...toQuantities(Object.fromEntries(figures.map(([name, values]) => [name, meanOf(values)]))),
    ...Object.fromEntries(figures.map(([name, values]) => [`${name}DataPoints`, pointsOf(values)])),
    ...roomReadingsOf(nights),
    skinTemperatureAggregate:
      deviations.length === 0
        ? null
        : { __typename: 'SkinTemperatureAggregate', deviationDuringSleep: pointsOf(deviations) },
  };
}

function summaryOfWeek(personId: string, days: DateTime<true>[]) {
  const nights = describeNights(nightsOf(personId, days));
  // A null from `describeNights` is passed on, so an empty week does not become an object with
  // just a type name.
  return nights && { __typename: 'WeeklySleepSummary', ...nights };
}

function summaryOfMonth(personId: string, days: DateTime<true>[]) {
  const nights = nightsOf(personId, days);
  const described = describeNights(nights);
  if (!described) return null;

  const scores = valuesOf(nights, ({ figures }) => figures.sleepScore);
  // When several nights share the best score, the first in the order of the days is given: of 88,
  // 92 and 92 it is the second night.
  const best = highestOf(scores);
  return {
    __typename: 'MonthlySleepSummary',
    ...described,
    bestScoreDataPoint: pointsOf(scores.filter(({ value }) => value === best))[0],
  };
}

/** Sleep summaries by period. Null for a period without a night. */
export const sleepSummaryOf = { Day: summaryOfDay, Week: summaryOfWeek, Month: summaryOfMonth };
