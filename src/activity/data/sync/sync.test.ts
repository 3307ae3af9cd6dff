import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';
import type { RelativeTime } from '#platform/relative-time';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { addWorkout, day, load, MAYA, patiently, periodsAsked, TODAY } from '../data.fixtures';
import {
  ActivitySummaryDataSilo,
  ActivityWorkoutDataSilo,
  extractBiometricValue,
  forgetActivityFigures,
  setCurrentViewingActivityDetailsPages,
  updateActivityAfterSync,
} from '../index';

const { clock, log, metrics, storage } = simulatedPhone;

const KEY = 'personRecord:ActivityDataLastSyncDate';
const setLastSync = (value: string) => storage.set(KEY, JSON.stringify({ personId: MAYA, value }));

const invalidated = () =>
  ['days', 'weeks', 'months'].flatMap((unit) => metrics.values(`${unit}Invalidated`, 'Count'));

/** Syncs, and also waits for the invalidation, which the sync itself doesn't. */
async function sync(traceId = 'trace') {
  metrics.clear();
  await updateActivityAfterSync({ traceId, syncStartTime: Date.now() });
  await vi.waitFor(() => expect(invalidated()).toHaveLength(3));
}

/**
 * Shows a period, as a page does. Returns a function that reads the silo's present data of the
 * period.
 */
function show(relativeTime: RelativeTime) {
  const listener = () => {};
  ActivitySummaryDataSilo.addDataListener({ relativeTime }, listener);
  onTestFinished(() => ActivitySummaryDataSilo.removeDataListener({ relativeTime }, listener));
  return () => ActivitySummaryDataSilo.getCachedData({ relativeTime })?.data;
}

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await forgetActivityFigures();
});

test.each([
  ['never', undefined, [0, 0, 0]],
  ['on Wednesday', '2025-06-11T10:00:00+02:00', [6, 1, 1]],
  ['last month', '2025-05-30T10:00:00+02:00', [14, 2, 2]],
  ['two years ago', '2023-06-13T10:00:00+02:00', [731, 104, 25]],
  ['in the future', '2025-06-20T10:00:00+02:00', [0, 0, 0]],
  ['at no time', 'yesterday', [0, 0, 0]],
])(
  'last synced %s: today and the week are loaded, the rest is only marked',
  async (_, last, counts) => {
    if (last) setLastSync(last);
    await sync();

    expect(invalidated()).toEqual(counts);
    expect(periodsAsked()).toEqual(['2025-06-13', '2025-W24']);
    expect(metrics.values('markAsInvalidated', 'SuccessRate')).toEqual([]);
    await vi.waitFor(() => expect(storage.get(KEY)).toMatch(/2025-06-13T15:00.*\+02:00"/));
  },
);

test('days that were empty while the band was away get their figures when it is back', async () => {
  await sync();
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-14' });
  clock.set('2025-06-16T09:00');
  await sync(`${SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID}-1`);
  expect(extractBiometricValue(await load(day('2025-06-14')), 'Steps')).toBeNull();

  simulatedHealthData.showHistory(MAYA);
  await sync();
  const saturday = show(day('2025-06-14'));
  await vi.waitFor(() => expect(extractBiometricValue(saturday(), 'Steps')).toBeGreaterThan(0));
});

test.each(['fails', 'hangs'] as const)(
  'a refresh that %s leaves its period stale',
  async (trouble) => {
    await load(TODAY);
    simulatedHealthData.setSummaryTrouble(trouble, '2025-06-13');
    await patiently(() => updateActivityAfterSync({ traceId: 'trace', syncStartTime: 0 }));
    expect(invalidated()).toEqual([1, 0, 0]);

    simulatedHealthData.setSummaryTrouble(undefined, '2025-06-13');
    addWorkout('2025-06-13T07:00');
    const today = show(TODAY);
    await vi.waitFor(() => expect(today()?.workouts).toHaveLength(1));
  },
);

test('a storage that fails spoils no sync, and the date stays for the next one', async () => {
  setLastSync('2025-06-11T10:00:00+02:00');
  storage.setFailing(true);
  await updateActivityAfterSync({ traceId: 'trace', syncStartTime: 0 });
  // The storage fails twice, as the date is read and then written.
  const failures = () => log.messages().filter((line) => line.includes(`${KEY} is out of reach`));
  await vi.waitFor(() => expect(failures()).toHaveLength(2));

  storage.setFailing(false);
  await sync();
  expect(invalidated()).toEqual([6, 1, 1]);
});

test('the workout whose page is open is loaded again', async () => {
  const request = { sessionId: addWorkout('2025-06-13T07:00').id };
  const subtype = () =>
    ActivityWorkoutDataSilo.getCachedData(request)?.data?.session.sessionSubtype;
  ActivityWorkoutDataSilo.addDataListener(request, () => {});
  setCurrentViewingActivityDetailsPages(request.sessionId);
  await vi.waitFor(() => expect(subtype()).toBe('Rowing'));

  addWorkout('2025-06-13T07:00', { sessionSubtype: 'Yoga' });
  await sync();
  await vi.waitFor(() => expect(subtype()).toBe('Yoga'));
});
