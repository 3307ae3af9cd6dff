import { DateTime } from 'luxon';

import { summaryOf } from '../healthData/activity/summaries';
import { sessionsOn } from '../healthData/sessionStore';
import { sleepSummaryOf } from '../healthData/sleep/summaries';
import { withSleepTrouble } from '../healthData/sleep/troubles';

const MINUTE_MS = 60_000;
const STRENGTH = new Set(['Pilates', 'Stretching', 'Weightlifting', 'Yoga']);

/** Minutes that have only begun don't count, as on the application's pages. */
const minutes = (milliseconds = 0) => Math.floor(milliseconds / MINUTE_MS);

/** The minutes of a stage. Undefined until the service knows last night and its stages. */
export function minutesOfLastNight(personId: string, stage: 'deep' | 'rem'): number | undefined {
  const today = DateTime.now().startOf('day');
  const night = withSleepTrouble(today.toISODate(), sleepSummaryOf.Day(personId, [today]));
  const amount = Object(night?.[`${stage}SleepDuration`]).amount;
  return amount === undefined ? undefined : minutes(amount);
}

function daysOfWeek(weeksAgo: number): DateTime<true>[] {
  const monday = DateTime.now().startOf('week').minus({ weeks: weeksAgo });
  return Array.from({ length: 7 }, (_, days) => monday.plus({ days }));
}

/** Sleep figures of the week's average night, as on the sleep page. Undefined without stages. */
export function sleepOfWeek(personId: string, weeksAgo: number) {
  const days = daysOfWeek(weeksAgo);
  const week = days[0]?.toFormat("kkkk-'W'WW") ?? '';
  const nights = withSleepTrouble(week, sleepSummaryOf.Week(personId, days));
  if (!nights?.deepSleepDuration) return undefined;
  const amountOf = (name: string): number => Object(nights[name]).amount;
  return {
    Efficiency: Math.floor(amountOf('sleepEfficiency')),
    'Falling asleep': minutes(amountOf('sleepOnsetLatency')),
    'Deep sleep': minutes(amountOf('deepSleepDuration')),
    'REM sleep': minutes(amountOf('remSleepDuration')),
  };
}

/** Activity figures of the whole week, as on the activity page. Undefined if no band was worn. */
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

/** Training figures of the week. Undefined without a workout. */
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
