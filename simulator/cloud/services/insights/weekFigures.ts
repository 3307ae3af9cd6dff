import { DateTime } from 'luxon';

import { summaryOf } from '../healthData/activity/summaries';
import { sessionsOn } from '../healthData/sessionStore';
import { sleepSummaryOf } from '../healthData/sleep/summaries';

const MINUTE_MS = 60_000;
const STRENGTH = new Set(['Pilates', 'Stretching', 'Weightlifting', 'Yoga']);

/** Begun ones don't count, as on the application's pages. */
const minutes = (milliseconds = 0) => Math.floor(milliseconds / MINUTE_MS);

/** Nothing before the service knows last night. */
export function deepSleepOfLastNight(personId: string): number | undefined {
  const night: Record<string, unknown> | null = sleepSummaryOf.Day(personId, [
    DateTime.now().startOf('day'),
  ]);
  const deep = Object(night?.deepSleepDuration).amount;
  return deep === undefined ? undefined : minutes(deep);
}

function daysOfWeek(weeksAgo: number): DateTime<true>[] {
  const monday = DateTime.now().startOf('week').minus({ weeks: weeksAgo });
  return Array.from({ length: 7 }, (_, days) => monday.plus({ days }));
}

/** Of the average night, as the sleep page has them. Nothing without any. */
export function sleepOfWeek(personId: string, weeksAgo: number) {
  const nights: Record<string, unknown> | null = sleepSummaryOf.Week(
    personId,
    daysOfWeek(weeksAgo),
  );
  if (!nights) return undefined;
  const amountOf = (name: string): number => Object(nights[name]).amount;
  return {
    Efficiency: Math.floor(amountOf('sleepEfficiency')),
    'Falling asleep': minutes(amountOf('sleepOnsetLatency')),
    'Deep sleep': minutes(amountOf('deepSleepDuration')),
    'REM sleep': minutes(amountOf('remSleepDuration')),
  };
}

/** Of the whole week, as the activity page has them. Nothing if no band was worn. */
export function activityOfWeek(personId: string, weeksAgo: number) {
  const week = summaryOf.Week(personId, daysOfWeek(weeksAgo));
  if (!week.activityCompositeScore) return undefined;
  return {
    Points: Math.floor(week.activityCompositeScore.sum),
    'Sitting each day': minutes(week.sedentarySummary?.average),
    'Moderate activity': minutes(week.moderateSummary?.sum),
    'Intense activity': minutes(week.intenseSummary?.sum),
  };
}

/** Nothing without any workout. */
export function trainingOfWeek(personId: string, weeksAgo: number) {
  const all = daysOfWeek(weeksAgo).flatMap((day) => sessionsOn(personId, day));
  const lengthOf = (some: typeof all) =>
    minutes(
      some.reduce(
        (sum, { startTime, endTime }) => sum + Date.parse(endTime) - Date.parse(startTime),
        0,
      ),
    );
  if (all.length === 0) return undefined;
  return {
    Training: lengthOf(all),
    'Longest workout': Math.max(...all.map((one) => lengthOf([one]))),
    Strength: lengthOf(all.filter(({ sessionSubtype }) => STRENGTH.has(sessionSubtype))),
    Cardio: lengthOf(all.filter(({ sessionSubtype }) => !STRENGTH.has(sessionSubtype))),
  };
}
