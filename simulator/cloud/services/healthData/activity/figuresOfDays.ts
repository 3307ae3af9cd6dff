import type { DateTime } from 'luxon';

import { splitIntoEpochs, workoutsOn } from '#simulator/people';

import { pointsFor, pointsForSitting, pointsForSteps, type Intensity } from '../activityPoints';
import { highestOf, meanOf, sumOf, type Reading } from '../dataPoints';
import { effortOf } from '../describeSession';
import { hiddenIn } from '../history';
import { sessionsOn, type StoredSession } from '../sessionStore';
import { bandFiguresOf } from './bandFiguresOf';
import { measuredPart, type MeasuredSession } from './measuredPart';
import { readingsOf, type DayReadings } from './readingsOf';

export type DayFigures = ReturnType<typeof figuresOf>;

const MINUTE_MS = 60_000;
const LEVELS = { intense: 'High', moderate: 'Medium', light: 'Low', sedentary: 'None' };

const spanOf = ({ startTime, endTime }: StoredSession) => ({
  start: Date.parse(startTime),
  end: Date.parse(endTime),
});

/**
 * Spreads a value evenly over the workout. Minutes after midnight count for the day of its start.
 */
function spread(session: StoredSession, amount: number, day: DateTime): Reading[] {
  const last = day.endOf('day').toMillis();
  return splitIntoEpochs({ ...spanOf(session), steps: amount })
    .map(({ start, steps: share }) => ({ at: Math.min(start, last), value: share }))
    .filter(({ value }) => value > 0);
}

/** The resting heart rate: the mean of the lowest tenth. */
function restingOf(heartRates: Reading[]): number {
  const rising = heartRates.toSorted((a, b) => a.value - b.value);
  return meanOf(rising.slice(0, Math.ceil(rising.length / 10)));
}

/**
 * The times in which the band found workouts. They belong to the workouts even after a change or
 * deletion.
 */
function foundOn(personId: string, day: DateTime) {
  const isHidden = hiddenIn(personId);
  return workoutsOn(personId, day).filter(
    ({ creationType, start }) => creationType === 'Automatic' && !isHidden(start),
  );
}

interface Span {
  start: number;
  end: number;
}

const outside =
  (spans: Span[]) =>
  ({ at }: Reading) =>
    !spans.some(({ start, end }) => start <= at && at < end);

/** The minutes and points of workouts come on top of the everyday ones. */
function figuresOf(
  day: DateTime<true>,
  worn: DayReadings,
  sessions: MeasuredSession[],
  found: Span[],
) {
  // What the band measures during a workout is the workout's, unless that was added by hand.
  const measured = sessions.flatMap((session) => {
    const figures = bandFiguresOf(session, effortOf(session).timeAt);
    return figures ? [{ session, figures }] : [];
  });
  const isOutside = outside(measured.map(({ session }) => spanOf(session)));
  // The band's epoch may have begun just before the workout.
  const isEveryday = ({ at, value }: Reading) => isOutside({ at: at + MINUTE_MS / 2, value });
  const amountsOf = (some: typeof measured, name: 'calories' | 'steps') =>
    some.flatMap(({ session, figures }) => spread(session, figures[name]?.amount ?? 0, day));
  // The steps of the history's workouts are among the band's.
  const led = measured.filter(({ session }) => session.activitySessionOrigin);
  const band = {
    ...worn,
    heartRates: worn.heartRates.filter(isEveryday),
    durations: worn.durations.filter(isEveryday),
    calories: [...worn.calories.filter(isEveryday), ...amountsOf(measured, 'calories')],
  };
  const everyday = band.durations.filter(outside(found));
  const everydayAt = (name: keyof typeof LEVELS) =>
    everyday.filter(({ level }) => level === LEVELS[name]);
  const minutesAt = (intensity: Intensity) => [
    ...everydayAt(intensity),
    ...sessions.flatMap((session) => spread(session, effortOf(session).timeAt(intensity), day)),
  ];
  const inWorkouts = (intensity: Intensity) =>
    sessions.reduce((sum, session) => sum + effortOf(session).pointsAt(intensity), 0);

  const inTraining = measured.flatMap(({ figures }) => figures.heartRateGraph.dataPoints);
  const readings = {
    steps: [...band.steps, ...amountsOf(led, 'steps')],
    calories: band.calories,
    heartRates: [...band.heartRates, ...inTraining],
    intense: minutesAt('intense'),
    moderate: minutesAt('moderate'),
    light: minutesAt('light'),
    sedentary: everydayAt('sedentary'),
  };

  const points = {
    intense: pointsFor('intense', sumOf(everydayAt('intense'))) + inWorkouts('intense'),
    moderate: pointsFor('moderate', sumOf(everydayAt('moderate'))) + inWorkouts('moderate'),
    light: pointsForSteps(sumOf(band.steps)) + inWorkouts('light'),
    sedentary: pointsForSitting(sumOf(readings.sedentary)),
  };

  const wasWorn = worn.durations.length > 0 || worn.steps.length > 0;
  const ifWorn = (value: number) => (wasWorn ? value : null);
  const ifActive = (value: number) => (wasWorn || sessions.length > 0 ? value : null);
  const ifAny = (some: Reading[], join: (all: Reading[]) => number) =>
    some.length > 0 ? join(some) : null;

  // Totals by their names in the schema. Null means that nothing is known.
  const totals = {
    steps: ifWorn(sumOf(readings.steps)),
    calories: ifAny(band.calories, sumOf),
    maxHeartRate: ifAny(readings.heartRates, highestOf),
    restingHeartRate: ifAny(band.heartRates, restingOf),
    intenseSummary: ifActive(sumOf(readings.intense)),
    moderateSummary: ifActive(sumOf(readings.moderate)),
    lightSummary: ifActive(sumOf(readings.light)),
    sedentarySummary: ifWorn(sumOf(readings.sedentary)),
    vigorousActivityScore: ifActive(points.intense),
    moderateActivityScore: ifActive(points.moderate),
    lightStepsActivityScore: ifActive(points.light),
    sedentaryActivityScore: ifWorn(points.sedentary),
    activityCompositeScore: ifActive(
      points.intense + points.moderate + points.light + points.sedentary,
    ),
  };
  return { day, readings, totals };
}

export function figuresOfDays(personId: string, days: DateTime<true>[]): DayFigures[] {
  const readingsOn = readingsOf(personId);
  return days.map((day) => {
    const sessions = sessionsOn(personId, day).map((session) => measuredPart(personId, session));
    return figuresOf(day, readingsOn(day), sessions, foundOn(personId, day));
  });
}
