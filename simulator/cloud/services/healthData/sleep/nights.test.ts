/*
 * Checks how a night that a device has sent becomes the answer of the sleep summary, and how edits
 * and later syncs change it. The history is hidden before each test, so a night is known only once
 * it has been sent and computed. The tests move the fake clock past the 8000 ms of a computation
 * and compare the summary with the processing status before and after.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { startBandDataUpload } from '#connectivity/band-data';
import { NativeSyncOrchestrator } from '#native';
import { nightEndingOn } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { askAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

const { band } = simulatedPhone;
const MAYA = 'person-maya';
const DAY = '2025-06-13';
const HOUR = 3_600_000;

const Look = v.object({
  sleepSummary: v.object({ inBedDuration: v.object({ amount: v.number() }) }),
  sleepProcessing: v.tuple([v.object({ status: v.string() })]),
});

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

async function look() {
  const { data } = await askAs(
    'maya',
    `{
      sleepSummary(input: { timeString: "${DAY}", period: Day }) {
        ... on DailySleepSummary { inBedDuration { amount } remSleepDuration { amount } }
      }
      sleepProcessing(days: ["${DAY}"]) { day status lastEditOutcome }
    }`,
  );
  return data;
}

const processing = (status: string, lastEditOutcome: string | null = null) => ({
  sleepProcessing: [{ day: DAY, status, lastEditOutcome }],
});

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  // Otherwise the history would answer this night at once, without a sync or a computation.
  simulatedHealthData.hideHistory(MAYA);
});

test("a night comes from the band's records once it is worked out, and a second sync changes nothing", async () => {
  onTestFinished(startBandDataUpload());
  async function sync() {
    // Not awaited, because the fake clock moves only in the line below.
    void NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST');
    await pass(5000);
  }
  band.recordNight();
  await sync();
  // The upload happened within the last 5000 ms, so its computation can't be through yet.
  expect(await look()).toEqual({ sleepSummary: null, ...processing('Processing') });

  await pass(8000);
  const night = nightEndingOn(MAYA, DateTime.fromISO(DAY));
  const rem = night?.stages.filter(({ stage }) => stage === 'rem') ?? [];
  // A precision of -6 allows a difference of less than 500,000 ms, a little over eight minutes.
  const about = (ms: number): unknown => ({ amount: expect.closeTo(ms, -6) });
  expect(await look()).toMatchObject({
    sleepSummary: {
      inBedDuration: about(Number(night?.end) - Number(night?.start)),
      remSleepDuration: about(rem.reduce((sum, { start, end }) => sum + end - start, 0)),
    },
    ...processing('Current'),
  });

  band.record();
  await sync();
  // Only 5000 ms have passed, so a new computation would still show as "Processing". None began
  // because the night's start and end are the same.
  expect(await look()).toMatchObject(processing('Current'));
});

test('computing can be stopped, and an edit can fail', async () => {
  simulatedHealthData.setSleepComputing({ isStopped: true });
  simulatedHealthData.sendNight(MAYA, DAY);
  await pass(60_000);
  expect(await look()).toEqual({ sleepSummary: null, ...processing('Processing') });

  simulatedHealthData.setSleepComputing({ isStopped: false, editOutcome: 'InvalidInput' });
  // The 60 seconds already exceed the 8000 ms, so the night is finished on this read. The edit
  // outcome doesn't matter, since a device started the computation.
  expect(await look()).toMatchObject({ sleepSummary: {}, ...processing('Current') });

  await askAs(
    'maya',
    `mutation { manualRevertSleepSession(input: { canonicalDay: "${DAY}" }) { canonicalDay } }`,
  );
  expect(await look()).toMatchObject(processing('Processing'));
  await pass(8000);
  // The failed edit leaves the earlier night in place and only notes its outcome.
  expect(await look()).toMatchObject({
    sleepSummary: {},
    ...processing('Current', 'InvalidInput'),
  });
});

test("a person's own times hold through a sync, once, until they go back to the recorded ones", async () => {
  const recorded = nightEndingOn(MAYA, DateTime.fromISO(DAY));
  const end = Number(recorded?.end);
  const hoursInBed = async () => {
    const { sleepSummary, sleepProcessing } = v.parse(Look, await look());
    return [sleepSummary.inBedDuration.amount / HOUR, sleepProcessing[0].status];
  };
  const change = (mutation: string) => askAs('maya', `mutation { ${mutation} { canonicalDay } }`);
  // From five hours before the recorded end to one hour before it, which leaves 4 hours in bed.
  const save = () =>
    change(`manualEditSleepSession(input: {
      canonicalDay: "${DAY}"
      userAnnotatedStartTime: "${new Date(end - 5 * HOUR).toISOString()}"
      userAnnotatedEndTime: "${new Date(end - HOUR).toISOString()}"
    })`);

  simulatedHealthData.sendNight(MAYA, DAY);
  await pass(8000);
  const whole = (end - Number(recorded?.start)) / HOUR;
  await save();
  expect(await hoursInBed()).toEqual([whole, 'Processing']);
  await pass(8000);
  expect(await hoursInBed()).toEqual([4, 'Current']);

  // The same edit has already succeeded, so no computation starts and the status is "Current"
  // without any wait.
  await save();
  expect(await hoursInBed()).toEqual([4, 'Current']);
  // The night is sent whole, but the latest edit is applied to it again before it is computed.
  simulatedHealthData.sendNight(MAYA, DAY);
  await pass(8000);
  expect(await hoursInBed()).toEqual([4, 'Current']);

  await change(`manualRevertSleepSession(input: { canonicalDay: "${DAY}" })`);
  await pass(8000);
  // The full length can return because the recorded night is stored beside the shortened one.
  expect(await hoursInBed()).toEqual([whole, 'Current']);
});
