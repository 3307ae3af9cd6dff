/*
 * Counts what the built Android bundle asks for when nobody touches it: on home, on home with
 * failing services, and in the background. Each visit runs in the bundle engine and reports minute
 * by minute, and the sums of those minutes are held against the goals.
 */
import { existsSync } from 'node:fs';

import { bundleFiles } from '../../bundle/bundleFiles.mts';
import { runVisit } from '../../bundle/engine/runVisit.mts';
import type { Figure, Measurement } from '../Measurement.mts';
import type * as visits from '../untouched.mts';

const MOST_WHEN_ILL = 2;

/**
 * Each report carries one minute as JSON in its subject, except the last, which is dropped. Any
 * fault ends the measurement, since counts from a broken visit would mean nothing.
 */
async function countMinutes(visit: keyof typeof visits): Promise<visits.Minute[]> {
  const file = 'scripts/bench/untouched.mts';
  const reports = await runVisit({ system: 'android', file, visit });
  const [fault] = reports.flatMap(({ faults }) => faults);
  if (fault) throw new Error(fault);
  return reports.slice(0, -1).map(({ subject }) => JSON.parse(subject));
}

const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0);

/** Counts the calls of the release bundle as last built. The machine's speed doesn't matter. */
export const measureUntouched: Measurement = async (): Promise<Figure[]> => {
  if (!existsSync(bundleFiles.android)) {
    return [{ name: 'requests of a phone at rest', value: 'no bundle yet: npm run bundle' }];
  }
  const [usual, ill, unseen] = await Promise.all([
    countMinutes('home'),
    countMinutes('homeWithIllServices'),
    countMinutes('background'),
  ]);
  // The first minute of each visit holds its start. The usual one sets the goal for the one with
  // ill services.
  const [usualStart = 0, illStart = 0] = [usual, ill].map(([first]) => first?.requests);
  const unseenRequests = sum(unseen.map((minute) => minute.requests));
  // Skips the first ten minutes, so the visit has to last longer than that to give an average.
  const later = ill.slice(10).map(({ requests }) => requests);
  const perMinute = sum(later) / later.length;
  // By this time, a start has nothing left to do.
  const hour = usual.slice(2);
  const requests = sum(hour.map((minute) => minute.requests));
  const calls = sum(hour.map((minute) => minute.calls));

  return [
    {
      name: 'first minute, while all services answer 503',
      value: `${illStart} requests`,
      goal: `${usualStart} or less, as usual`,
      isOverGoal: illStart > usualStart,
    },
    {
      name: 'each minute after the tenth, while they still do',
      value: `${perMinute.toFixed(1)} requests`,
      goal: `${MOST_WHEN_ILL} or less`,
      isOverGoal: perMinute > MOST_WHEN_ILL,
    },
    {
      name: 'an hour of home in front, untouched',
      value: `${requests} requests, ${calls} calls`,
      goal: 'none',
      isOverGoal: requests + calls > 0,
    },
    {
      name: 'a start in the background',
      value: `${unseenRequests} requests`,
      goal: 'none',
      isOverGoal: unseenRequests > 0,
    },
  ];
};
