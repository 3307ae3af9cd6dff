/*
 * Tests processing from end to end, against a simulated service and phone and with a fake clock. A
 * test usually sends a night to the service, syncs or edits, lets time pass, and then looks at the
 * cached summaries, the spinner and the nights in process. The manager, the silo and the list of
 * nights are shared by the tests, so they are emptied before each one. Time moves by `pass` or
 * `clock.set`, and the waits are chosen to fit the manager's pauses.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';
import { Authentication } from '#platform/authentication';
import { defineMutation, meshLineClient } from '#platform/health-data';
import { createRelativeTime } from '#platform/relative-time';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { sleepSummaries, SleepSummaryDataSilo } from '../summary';
import { resetWithTreatments } from '../summary/summary.fixtures';
import {
  forgetProcessing,
  initializeMessage,
  nightsInProcess,
  noteEditedNight,
  sleepSheepManager,
  uIUpdateMessage,
  updateSleepAfterSync,
} from './index';
import { NO_SHEEP } from './SheepSpinnerState';

const MAYA = 'person-maya';
const service = simulatedCloud.service('healthData');
const { appState, clock } = simulatedPhone;

/**
 * The async variant also lets promises settle between timers, which a chain of request, answer and
 * next pause needs.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const periodOf = (date: string, granularity: 'D' | 'W' | 'M' = 'D') =>
  createRelativeTime(DateTime.fromISO(date), granularity);
const spinner = () => sleepSheepManager.getState().type;
const daysInProcess = () => nightsInProcess.getValue().map(({ day }) => day);

/** Loads stale data again, as a page does. Gives whether a night shows. */
function open(date: string, granularity?: 'D' | 'W' | 'M') {
  // The listener itself does nothing: having one is what makes this period count as open. The
  // returned function reads the cache when it is called, so one `open` can be checked before and
  // after a night is finished. It gives undefined while nothing is cached.
  const request = { relativeTime: periodOf(date, granularity) };
  const listener = () => {};
  SleepSummaryDataSilo.addDataListener(request, listener);
  onTestFinished(() => SleepSummaryDataSilo.removeDataListener(request, listener));
  return () => SleepSummaryDataSilo.getCachedData(request)?.data.hasSummaryResponseData;
}

/** What the service was asked, in order: a period, or how far it is with some days. */
const asked = () =>
  service.requests().flatMap(({ body }) => {
    // A body with a `timeString` gives that period, and one with a list of days gives their
    // number, so seven days read '7 days'. Any other request gives an empty list, which `flatMap`
    // drops.
    const [, period, days] = /"timeString":"([^"]+)"|"days":\[([^\]]+)\]/.exec(body) ?? [];
    return period ?? (days && `${days.split(',').length} days`) ?? [];
  });

/**
 * Gives each sync its own trace id, even if the fake clock hasn't moved between two of them.
 */
let syncs = 0;
async function sync({ skipsBand = false } = {}) {
  syncs += 1;
  const prefix = skipsBand ? SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID : 'trace';
  await updateSleepAfterSync({ traceId: `${prefix}-${syncs}`, syncStartTime: Date.now() });
}

const RevertNight = defineMutation({
  document: `mutation RevertNight($day: String!) {
    manualRevertSleepSession(input: { canonicalDay: $day }) { canonicalDay }
  }`,
  variables: v.object({ day: v.string() }),
  answer: v.object({}),
});

/** Corrects a night as the editor does. */
async function edit(day: string) {
  // Noted before and after the change, in the order that `noteEditedNight` asks of the editor.
  // Tests start `edit`, pass some time and await it last, because whatever waits for a timer in
  // here goes on only when the fake clock moves.
  await noteEditedNight(periodOf(day));
  await meshLineClient.mutate({ mutation: RevertNight, variables: { day } });
  await noteEditedNight(periodOf(day));
  // Without this the manager might not know that it is in the foreground, and would drop the
  // update below.
  await sleepSheepManager.send(initializeMessage('foreground'));
  const now = Date.now();
  const fields = { traceId: String(now), timestamp: now, startSyncTime: now };
  await sleepSheepManager.send(uIUpdateMessage(fields));
}

beforeEach(async () => {
  // Comes first, so that timers started by the resets below are fake ones too.
  vi.useFakeTimers();
  resetWithTreatments();
  simulatedHealthData.hideHistory(MAYA);
  await sleepSummaries.forget();
  await forgetProcessing();
});

test('a sync whose nights are current asks once, loads today and the week, and shows nothing', async () => {
  await sync();
  await pass(1000);
  // The first sync may ask for more, so the requests up to here are left out of the count.
  const before = asked().length;
  const states = new Set<string>();
  onTestFinished(sleepSheepManager.onChange(({ type }) => states.add(type)));

  await sync();
  await pass(60_000);
  const [today, week] = [open('2025-06-13'), open('2025-06-13', 'W')];
  await pass(1000);
  expect([today(), week(), ...states]).toEqual([false, false, 'NoSheep']);
  // '7 days' stands here once although a minute has passed: with nothing left to work out, there
  // is no second question.
  expect(asked().slice(before).toSorted()).toEqual(['2025-06-13', '2025-W24', '7 days']);
});

test('three nights at once fill, also one that was read while it was being worked out', async () => {
  const [wednesday, month] = [open('2025-06-11'), open('2025-06-13', 'M')];
  for (const day of [11, 12, 13]) simulatedHealthData.sendNight(MAYA, `2025-06-${day}`);
  await sync();
  await pass(1000);
  expect(daysInProcess()).toEqual(['2025-06-11', '2025-06-12', '2025-06-13']);
  expect(wednesday()).toBe(false);

  // Leaves room for two pauses of five seconds between questions.
  await pass(11_000);
  expect([wednesday(), month(), spinner(), daysInProcess()]).toEqual([true, true, 'NoSheep', []]);
});

// The first case waits a little over five minutes for the trace to run out of time. In the second
// the service refuses each request until it recovers.
test.each([
  ['has no more time', () => {}, 310_000],
  ['gets no answer', () => service.refuse(503), 30_000],
])(
  'a trace that %s shows nothing any more, and the next takes its nights over',
  async (_, hold, ms) => {
    clock.set('2025-06-11T09:00');
    simulatedHealthData.setSleepComputing({ isStopped: true });
    simulatedHealthData.sendNight(MAYA, '2025-06-11');
    const wednesday = open('2025-06-11');
    await sync();
    await pass(1000);
    expect(daysInProcess()).toEqual(['2025-06-11']);
    hold();
    await pass(ms);
    expect([spinner(), daysInProcess()]).toEqual(['NoSheep', []]);

    service.recover();
    await sync();
    await pass(1000);
    expect(wednesday()).toBe(false);
    // Two days later Wednesday is still among the seven days that a sync follows, which now run
    // from 7 to 13 June. So the new trace finds the night without any note of it.
    clock.set('2025-06-13T09:00');
    await sync();
    simulatedHealthData.setSleepComputing({ isStopped: false });
    await pass(10_000);
    expect(wednesday()).toBe(true);
  },
);

test('last night shows though an older one is never finished', async () => {
  const [today, tuesday] = [open('2025-06-13'), open('2025-06-10')];
  simulatedHealthData.sendNight(MAYA, '2025-06-13');
  await sync();
  // Four rounds of four seconds. Tuesday is never finished in that time, but Friday is, and must
  // not wait for it.
  for (let time = 0; time < 16_000; time += 4000) {
    // The night's processing starts again each time.
    simulatedHealthData.sendNight(MAYA, '2025-06-10');
    await pass(4000);
  }
  expect([today(), tuesday(), daysInProcess()]).toEqual([true, false, ['2025-06-10']]);

  await pass(15_000);
  expect([tuesday(), spinner()]).toEqual([true, 'NoSheep']);
});

test('after a question without an answer the next one shows the night', async () => {
  const today = open('2025-06-13');
  simulatedHealthData.sendNight(MAYA, '2025-06-13');
  await sync();
  await pass(1000);
  service.refuse(503);
  await pass(30_000);
  expect([today(), spinner()]).toEqual([false, 'NoSheep']);

  service.recover();
  // No new sync is needed, as the manager still asks while the spinner is gone. Its pause after a
  // failure is a minute at the longest and began before the recovery, so it ends within this time.
  await pass(60_000);
  expect(today()).toBe(true);
});

test('a corrected night that is never worked out is given up after a week', async () => {
  simulatedHealthData.sendNight(MAYA, '2025-05-20');
  await pass(8000);
  simulatedHealthData.setSleepComputing({ isStopped: true });
  const editing = edit('2025-05-20');
  await pass(1000);
  await editing;
  // 20 May is older than the seven recent days and comes on top of them because it was corrected,
  // which makes eight.
  expect([daysInProcess(), asked()]).toEqual([['2025-05-20'], expect.arrayContaining(['8 days'])]);

  // What counts is the day of the correction, 13 June. The recent days now run from 14 to 20 June,
  // so the note is dropped and seven days remain.
  clock.set('2025-06-20T09:00');
  await sync();
  await pass(1000);
  expect([daysInProcess(), asked()]).toEqual([[], expect.arrayContaining(['7 days'])]);
});

test('a night that is worked out across midnight shows on its day', async () => {
  // Midnight comes five seconds into the wait, so the night is finished when its day is no longer
  // today.
  clock.set('2025-06-13T23:59:55');
  const [friday, week] = [open('2025-06-13'), open('2025-06-13', 'W')];
  simulatedHealthData.sendNight(MAYA, '2025-06-13');
  await sync();
  await pass(12_000);
  expect([friday(), week(), spinner()]).toEqual([true, true, 'NoSheep']);
});

test('nights that are synced in the background wait for the return', async () => {
  simulatedHealthData.sendNight(MAYA, '2025-06-12');
  appState.set('background');
  const thursday = open('2025-06-12');
  await sync();
  await pass(10_000);
  // The question about the days is the sign that a trace was taken up. Pages may still load
  // periods in the background.
  expect(asked()).not.toContain('7 days');

  appState.set('active');
  await sync();
  await pass(1000);
  expect(thursday()).toBe(true);
});

test.each([
  ['Success', []],
  ['InternalError', ['sleep_landing_recalculation_error_toast']],
  ['InvalidInput', ['sleep_landing_recalculation_error_toast']],
] as const)(
  'an edited night is followed alone; "%s" tells the person: %j',
  async (editOutcome, told) => {
    const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
    // Toasts outlive a test, so those of an earlier case are taken away first.
    while (toasts().length > 0) toastApi.pop();
    simulatedHealthData.setSleepComputing({ editOutcome });
    simulatedHealthData.sendNight(MAYA, '2025-06-09');
    // Lets the night be worked out once, so that what follows comes from the correction.
    await pass(8000);

    const editing = edit('2025-06-09');
    await pass(1000);
    await editing;
    // The seven recent days are asked about as well, but they are finished and don't show up here.
    expect(nightsInProcess.getValue()).toEqual([{ day: '2025-06-09', editedOn: '2025-06-13' }]);

    await pass(10_000);
    expect([spinner(), toasts()]).toEqual(['NoSheep', told]);
    // A failure is told only once.
    await sync();
    await pass(10_000);
    // The toast has taken the place of the stored failure, so the state is back to `NO_SHEEP` and
    // the second sync adds no toast.
    expect([sleepSheepManager.getState(), toasts()]).toEqual([NO_SHEEP, told]);
  },
);

test('when another person comes, nothing of the first one goes on', async () => {
  addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
  simulatedHealthData.sendNight(MAYA, '2025-06-13');
  await sync();
  await pass(1000);
  expect(spinner()).toBe('ShowSheep');

  await Authentication.setCurrentPersonId('person-ada');
  expect([spinner(), daysInProcess()]).toEqual(['NoSheep', []]);
  // Counted after the change of person. A minute is far longer than the five seconds between
  // questions, so a poll that was still waiting for Maya would show up as another request.
  const before = asked().length;
  await pass(60_000);
  expect(asked()).toHaveLength(before);
});
