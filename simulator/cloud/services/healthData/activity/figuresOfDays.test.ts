import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { hideHistory } from '../history';
import { putRecords } from '../recordStore';
import { putSession } from '../sessionStore';
import { figuresOfDays } from './figuresOfDays';

const MAYA = 'person-maya';
const MINUTE_MS = 60_000;
const NOON = Date.parse('2025-06-13T10:00:00Z');
const at = (minutes: number) => new Date(NOON + minutes * MINUTE_MS).toISOString();

test('what a band measures during a live workout counts once', () => {
  hideHistory(MAYA, { from: '2025-06-13' });
  const shared = {
    __typename: 'ConcreteQuantityRecord',
    localTimeOffset: 2,
    dataSource: { type: 'Rossel', identifier: 'A' },
  };
  // A walk of ten minutes, and the workout right after it.
  putRecords(
    MAYA,
    [0, 10, 20, 30].map((minutes) => ({
      ...shared,
      type: 'ActivityIntensityDuration',
      startTime: at(minutes),
      endTime: at(minutes + 10),
      amount: 10 * MINUTE_MS,
      activityIntensityLevel: 'Low',
    })),
  );
  putSession(MAYA, {
    id: 'pilates',
    // The band's epoch begins just before this workout.
    startTime: at(10.02),
    endTime: at(40),
    sessionSubtype: 'Pilates',
    creationType: 'LiveWorkout',
    activitySessionOrigin: 'Playback',
    localTimeOffset: 2,
    dataSource: shared.dataSource,
  });

  const [day] = figuresOfDays(MAYA, [DateTime.now().startOf('day')]);
  const { lightSummary, moderateSummary, intenseSummary } = day?.totals ?? {};
  const active = [lightSummary, moderateSummary, intenseSummary].map(Number);
  expect(active.reduce((sum, one) => sum + one, 0)).toBeCloseTo(39.98 * MINUTE_MS, -1);
});
