import { DateTime } from 'luxon';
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
  simulatedHealthData.hideHistory(MAYA);
});

test("a night comes from the band's records once it is worked out, and a second sync changes nothing", async () => {
  onTestFinished(startBandDataUpload());
  async function sync() {
    void NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST');
    await pass(5000);
  }
  band.recordNight();
  await sync();
  expect(await look()).toEqual({ sleepSummary: null, ...processing('Processing') });

  await pass(8000);
  const night = nightEndingOn(MAYA, DateTime.fromISO(DAY));
  const rem = night?.stages.filter(({ stage }) => stage === 'rem') ?? [];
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
  expect(await look()).toMatchObject(processing('Current'));
});

test('computing can be stopped, and an edit can fail', async () => {
  simulatedHealthData.setSleepComputing({ isStopped: true });
  simulatedHealthData.sendNight(MAYA, DAY);
  await pass(60_000);
  expect(await look()).toEqual({ sleepSummary: null, ...processing('Processing') });

  simulatedHealthData.setSleepComputing({ isStopped: false, editOutcome: 'InvalidInput' });
  expect(await look()).toMatchObject({ sleepSummary: {}, ...processing('Current') });

  await askAs(
    'maya',
    `mutation { manualRevertSleepSession(input: { canonicalDay: "${DAY}" }) { canonicalDay } }`,
  );
  expect(await look()).toMatchObject(processing('Processing'));
  await pass(8000);
  expect(await look()).toMatchObject({
    sleepSummary: {},
    ...processing('Current', 'InvalidInput'),
  });
});
