import { act, renderHook, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import * as v from 'valibot';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';
import { Authentication } from '#platform/authentication';
import { defineQuery, orNull, type DataOf } from '#platform/health-data';
import { createRelativeTime, printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { withoutUploads } from '#platform/uploads';
import { range } from '#platform/utilities';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { createSummaries, definePeriod } from './index';

const { log, storage } = simulatedPhone;
const service = simulatedCloud.service('healthData');
const KEY = 'personRecord:WalkingDataLastSyncDate';

const defineStepsQuery = (period: 'Day' | 'Week' | 'Month') =>
  defineQuery({
    document: `query Walking${period}($timeString: String!) {
      activitySummary(input: { timeString: $timeString, period: ${period} }) { __typename }
    }`,
    variables: v.object({ timeString: v.string() }),
    answer: v.object({ activitySummary: orNull(v.object({ __typename: v.string() })) }),
  });

const Day = defineStepsQuery('Day');
const parse = (answer: DataOf<typeof Day>, period: RelativeTime) => ({
  period: printRelativeTime(period),
  type: answer.activitySummary?.__typename,
});

const createWalking = () =>
  createSummaries('Walking', {
    D: definePeriod(Day, parse),
    W: definePeriod(defineStepsQuery('Week'), parse),
    M: definePeriod(defineStepsQuery('Month'), async (answer, period) => parse(answer, period)),
  });
const walking = createWalking();

const on = (date: string, granularity: 'D' | 'W' | 'M' | 'Y' = 'D') =>
  createRelativeTime(DateTime.fromISO(date), granularity);

const periodsAsked = () =>
  service.requests().flatMap(({ body }) => /"timeString":"([^"]+)"/.exec(body)?.[1] ?? []);

/** Loads stale periods again, as a page does. */
function show(...periods: RelativeTime[]) {
  for (const relativeTime of periods) {
    const listener = () => {};
    walking.silo.addDataListener({ relativeTime }, listener);
    onTestFinished(() => walking.silo.removeDataListener({ relativeTime }, listener));
  }
  return vi.waitFor(() => expect(periodsAsked()).toHaveLength(periods.length));
}

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await walking.forget();
});

test('each period has its own query and parser, and a year is refused', async () => {
  const load = async (relativeTime: RelativeTime) => {
    const { data, ...state } = await walking.silo.refresh({ relativeTime });
    return data ?? state;
  };
  expect(await load(on('2025-06-13'))).toEqual({
    period: '2025-06-13',
    type: 'DailyActivitySummary',
  });
  expect(await load(on('2025-06-13', 'M'))).toEqual({
    period: '2025-06',
    type: 'MonthlyActivitySummary',
  });
  expect(await load(on('2025-06-13', 'Y'))).toMatchObject({
    error: { message: 'Unsupported time granularity: year' },
  });
});

test.each([
  ['without a date all that was loaded', undefined, ['2025-05-02', '2025-06-07', '2025-06-11']],
  ['a day after the last the past week', '2025-06-12T10:00', ['2025-06-07', '2025-06-11']],
  ['after a long time all since', '2025-05-02T10:00', ['2025-05-02', '2025-06-07', '2025-06-11']],
])('after a sync is stale: %s', async (_, last, stale) => {
  await show(on('2025-05-02'), on('2025-06-07'), on('2025-06-11'), on('2025-06-12'));
  if (last) storage.set(KEY, JSON.stringify({ personId: 'person-maya', value: last }));

  const options = { load: [on('2025-06-13', 'W')], leaveOut: [on('2025-06-12')] };
  await walking.updateAfterSync({ traceId: 'trace' }, options);
  await vi.waitFor(() => expect(storage.get(KEY)).toContain('2025-06-13'));
  expect(periodsAsked().slice(4).toSorted()).toEqual([...stale, '2025-W24']);
});

test('a load that hangs ends after 30 seconds, in an error that names its domain', async () => {
  vi.useFakeTimers();
  const hanging = definePeriod(Day, () => new Promise<never>(() => {}));
  const { refreshInTime } = createSummaries('Walking', { D: hanging, W: hanging, M: hanging });
  const failure = refreshInTime(on('2025-06-13')).catch(String);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await failure).toMatch(/^WalkingDataSiloRefreshError: .* WalkingSummary \(2025-06-13\)/);
});

test('a change of today makes its week and month stale too, and nothing else', async () => {
  await show(on('2025-06-12'), on('2025-06-13'), on('2025-06-13', 'W'), on('2025-06-13', 'M'));
  await walking.invalidatePresent();
  await vi.waitFor(() =>
    expect(periodsAsked().slice(4)).toEqual(['2025-06-13', '2025-W24', '2025-06']),
  );
});

test('the date moves only for the person whose band was reached', async () => {
  addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
  const invalidations = () =>
    JSON.stringify(log.lines()).split('Invalidated WalkingData').length - 1;

  await walking.updateAfterSync({ traceId: `${SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID}-1` });
  await vi.waitFor(() => expect(invalidations()).toBe(1));
  expect(storage.get(KEY)).toContain('null');

  await walking.updateAfterSync({ traceId: 'trace' });
  await vi.waitFor(() => expect(storage.get(KEY)).toContain('2025-06-13'));

  const late = walking.updateAfterSync({ traceId: 'trace' });
  await Authentication.setCurrentPersonId('person-ada');
  await late;
  await vi.waitFor(() => expect(invalidations()).toBe(3));
  expect(storage.get(KEY)).toContain('person-maya');
});

test('without a network a start shows what the last one was told of today, until it can ask', async () => {
  const today = on('2025-06-13');
  await walking.silo.refresh({ relativeTime: today });
  await vi.waitFor(() => expect(storage.get('personRecord:WalkingSummaryDay')).toBeTruthy());

  const next = createWalking();
  simulatedPhone.network.goOffline();
  const tile = renderHook(() => {
    const reading = next.useSummary(today, false);
    next.useDemand(today, reading);
    return reading;
  });
  const summary = { period: '2025-06-13', type: 'DailyActivitySummary' };
  await waitFor(() => expect(tile.result.current).toMatchObject({ summary }));

  act(() => simulatedPhone.network.goOnline());
  await waitFor(() => expect(tile.result.current).toMatchObject({ state: 'Success', summary }));

  simulatedPhone.steps.refuse('KeyValueStore.setItem');
  await next.forget();
  expect(storage.get('personRecord:WalkingSummaryDay') ?? null).toBeNull();
});

test('a tile asks again for what is stale: a minute after a failure, with the network, and only while it is seen', async () => {
  vi.useFakeTimers();
  const today = on('2025-06-13');
  await walking.silo.refresh({ relativeTime: today });
  const useTile = () => {
    const reading = walking.useSummary(today, false);
    walking.useDemand(today, reading);
    return reading.state;
  };
  const [tile] = [renderHook(useTile), renderHook(useTile)];
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(1000);
  expect(periodsAsked()).toHaveLength(1);

  service.refuse(503);
  await act(() => walking.invalidate([today]));
  // The repeated questions have failed, too.
  await pass(30_000);
  expect(tile.result.current).toBe('Error');
  service.recover();
  const before = periodsAsked().length;
  await pass(2 * 60_000);
  expect([tile.result.current, periodsAsked().length - before]).toEqual(['Success', 1]);

  act(() => simulatedPhone.network.goOffline());
  await act(() => walking.invalidate([today]));
  await pass(1000);
  act(() => simulatedPhone.network.goOnline());
  await pass(1000);
  expect([tile.result.current, periodsAsked().length - before]).toEqual(['Success', 2]);

  act(() => simulatedPhone.appState.set('background'));
  await act(() => walking.invalidate([today]));
  await pass(10 * 60_000);
  expect(periodsAsked().length - before).toBe(2);
  act(() => simulatedPhone.appState.set('active'));
  await pass(1000);
  expect(periodsAsked().length - before).toBe(3);
});

/** Gives what a new start knows of these days before it has asked the service. */
async function recall(days: RelativeTime[], summaries = createWalking()) {
  const before = periodsAsked().length;
  const known = await Promise.all(days.map(summaries.readLastKnown));
  expect(known).toEqual(days.map(summaries.getLastKnown));
  expect(periodsAsked()).toHaveLength(before);
  return known.flatMap((summary) => summary?.period ?? []);
}

const keptDays = () =>
  Object.entries(storage.entries()).flatMap(([key, text]) =>
    key.startsWith('personRecord:WalkingSummaryDay') ? (text.match(/\d{4}-\d\d-\d\d/g) ?? []) : [],
  );
const seeKept = (day: RelativeTime) =>
  vi.waitFor(() => expect(keptDays()).toContain(printRelativeTime(day)));

test('without a network a start shows today and the eight other days that were seen last', async () => {
  simulatedPhone.clock.set('2025-03-05T08:00');
  const days = range(0, 10).map((age) =>
    createRelativeTime(DateTime.now().minus({ days: age }), 'D'),
  );
  for (const relativeTime of days) {
    await walking.silo.refresh({ relativeTime });
    await seeKept(relativeTime);
  }
  const [today, , ...others] = days.map(printRelativeTime);
  expect(await recall(days)).toEqual([today, ...others]);
});

test('what was told of a day that ran is shown on that day alone', async () => {
  const day = on('2025-06-13');
  await walking.silo.refresh({ relativeTime: day });
  await seeKept(day);
  const next = createWalking();
  expect(await recall([day], next)).toEqual(['2025-06-13']);

  simulatedPhone.clock.set('2025-06-14T08:00');
  expect(next.getLastKnown(day)).toBeNull();
  expect(await recall([day])).toEqual([]);
});

test('what the cloud still tells of a time whose data is being deleted is not kept', async () => {
  await withoutUploads('All', async () => {});
  await walking.silo.refresh({ relativeTime: on('2025-06-12') });
  await walking.silo.refresh({ relativeTime: on('2025-06-13') });

  simulatedPhone.clock.set('2025-06-14T08:00');
  await walking.silo.refresh({ relativeTime: on('2025-06-14') });
  await seeKept(on('2025-06-14'));
  expect(keptDays()).toEqual(['2025-06-14']);
});

test('two people who share a phone leave no more on it than one', async () => {
  addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
  for (const personId of ['person-ada', 'person-maya']) {
    await Authentication.setCurrentPersonId(personId);
    for (const day of range(1, 13)) {
      const relativeTime = createRelativeTime(DateTime.fromISO('2025-05-01').plus({ day }), 'D');
      await walking.silo.refresh({ relativeTime });
      await seeKept(relativeTime);
    }
  }
  expect(keptDays()).toHaveLength(8);
});
