/*
 * Works out how well a person has kept to a program. Each day gets an outcome from a given answer
 * or from a measured value, days are grouped into segments, and the rate sums up the whole
 * program. Nothing is stored here: outcomes depend on the enrolment, the health data and the
 * current time, so the same enrolment can give another result later.
 */
import type { DateTime } from 'luxon';

import type { Program } from '../programCatalog/content/programs';
import { dayIdOf } from './answerDay';
import { measureGoal } from './measure';
import { daysOf, programOf, type Enrolment } from './store';

const DAYS_IN_WEEK = 7;
const GLASSES = 8;

const UNITS = {
  STEPS: 'COUNT',
  SLEEPDURATION: 'DURATIONMILLISECONDS',
  ACTIVITYINTENSITYDURATION: 'DURATIONMILLISECONDS',
} as const;

function stateOf(isDone: boolean | undefined): 'ADHERED' | 'NOT_ADHERED' | 'NO_DATA' {
  if (isDone === undefined) return 'NO_DATA';
  return isDone ? 'ADHERED' : 'NOT_ADHERED';
}

/**
 * An answer is all or nothing. For a QUANTITY program, yes counts as 8 of 8 and no as 0 of 8;
 * without an answer there is no actualValue.
 */
function answeredOutcome({ collectionType }: Program, isDone?: boolean) {
  const expectedValue = collectionType === 'QUANTITY' ? GLASSES : 1;
  return {
    outcomeState: stateOf(isDone),
    ...(isDone !== undefined && { actualValue: isDone ? expectedValue : 0 }),
    expectedValue,
    metricUnit: 'COUNT',
    metric: 'DAYSADHERED',
  };
}

function outcomeOfDay(enrolment: Enrolment, place: number, start: DateTime<true>, end: DateTime) {
  const program = programOf(enrolment);
  const answer = enrolment.answers[place];
  // A given answer wins over the measurement, even for a program with a goal. Completed programs
  // added by the simulator rely on this.
  if (!program.goal || answer !== undefined) return answeredOutcome(program, answer);

  const { metric, atLeast } = program.goal;
  const value =
    start.toMillis() <= Date.now() ? measureGoal[metric](enrolment.personId, start) : undefined;
  const isReached = value !== undefined && value >= atLeast;
  // A day that isn't over may still reach its goal.
  const isDecided = value !== undefined && (isReached || end.toMillis() <= Date.now());
  // With a goal of 100, a value of 60 during the day gives NO_DATA with an actualValue of 60. Once
  // the day is over, the same 60 gives NOT_ADHERED.
  return {
    outcomeState: stateOf(isDecided ? isReached : undefined),
    ...(value !== undefined && { actualValue: value }),
    expectedValue: atLeast,
    metricUnit: UNITS[metric],
    metric,
  };
}

const iso = (time: DateTime<true>) => time.toUTC().toISO();

function describeDays(enrolment: Enrolment) {
  const starts = daysOf(enrolment);
  // The last entry of daysOf is the end of the last day and starts no day of its own.
  return starts.slice(0, -1).map((start, place) => {
    const end = starts[place + 1] ?? start;
    return {
      dayId: dayIdOf(enrolment, place),
      startTime: iso(start),
      endTime: iso(end),
      outcome: outcomeOfDay(enrolment, place, start, end),
    };
  });
}

type Day = ReturnType<typeof describeDays>[number];

const countDone = (days: readonly Day[]) =>
  days.filter(({ outcome }) => outcome.outcomeState === 'ADHERED').length;

/** Half of the expected days are enough. */
const enoughOf = (expected: number) => Math.ceil(expected / 2);

function describeSegment(id: string, days: Day[], expectedValue: number) {
  const startTime = days[0]?.startTime ?? '';
  const endTime = days.at(-1)?.endTime ?? '';
  const actualValue = countDone(days);
  // With 5 expected days, 3 are enough. The segment is then ADHERED at once, and otherwise stays
  // NO_DATA until its end.
  const isEnough = actualValue >= enoughOf(expectedValue);
  const isDecided = isEnough || Date.parse(endTime) <= Date.now();
  return {
    segmentId: id,
    startTime,
    endTime,
    outcome: {
      outcomeState: stateOf(isDecided ? isEnough : undefined),
      actualValue,
      expectedValue,
      metricUnit: 'COUNT',
      metric: 'DAYSADHERED',
    },
    days,
  };
}

/**
 * The person's adherence. Programs of whole weeks have a segment for each week, all others have
 * one.
 */
export function describeAdherence(enrolment: Enrolment) {
  // A program of 28 days at 5 a week has four segments that expect 5 days each. It is adhered to
  // from 12 done days, whichever weeks they fall in, with a rate of 12 / 20 = 0.6. More than 20
  // done days still give 1. A program of 10 days has one segment that expects all 10.
  const { days: count, daysAWeek } = programOf(enrolment);
  const days = describeDays(enrolment);
  const length = count % DAYS_IN_WEEK === 0 ? DAYS_IN_WEEK : count;
  const expected = length === DAYS_IN_WEEK ? daysAWeek : length;
  const segments = Array.from({ length: count / length }, (_, place) =>
    describeSegment(
      `${enrolment.id}-segment-${place + 1}`,
      days.slice(place * length, (place + 1) * length),
      expected,
    ),
  );
  const done = countDone(days);
  return {
    segments,
    rate: {
      isAdhered: done >= enoughOf(expected) * segments.length,
      value: Math.min(1, done / (expected * segments.length)),
    },
  };
}
