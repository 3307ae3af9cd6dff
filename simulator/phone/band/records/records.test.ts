import { DateTime } from 'luxon';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { startBandDataUpload } from '#connectivity/band-data';
import { Connectivity, NativeSyncOrchestrator } from '#native';
import { simulatedHealthData } from '#simulator/cloud';
import { nightEndingOn, stepsOn } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { outcomeOf, pass } from '../band.fixtures';

const { band, clock } = simulatedPhone;
const HOUR_MS = 3_600_000;

const stored = (type: string) => simulatedHealthData.recordsOf('person-maya', type);
const sumOf = (type: string) => stored(type).reduce((sum, { amount }) => sum + Number(amount), 0);

async function sync() {
  const reading = 150 * band.batchCount();
  await outcomeOf(NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST'), 200);
  await pass(reading + 1000);
}

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  onTestFinished(startBandDataUpload());
});

test("syncs at any time add up to the person's history, and overlap nowhere", async () => {
  const pairedAt = Date.now();
  expect(band.batchCount()).toBe(0);
  for (const time of ['15:12', '15:14', '16:47', '18:00']) {
    clock.set(`2025-06-13T${time}`);
    await sync();
  }

  const slots = stepsOn('person-maya', DateTime.now()).filter(({ start }) => start >= pairedAt);
  expect(sumOf('Steps')).toBe(slots.reduce((sum, { steps }) => sum + steps, 0));
  expect(sumOf('ActivityIntensityDuration')).toBe(3 * HOUR_MS);
  expect(stored('HeartRate').filter(({ timesWritten }) => timesWritten > 1)).toEqual([]);
});

test('a band keeps seven days', async () => {
  clock.jump(9 * 24 * HOUR_MS + 10 * 60_000);
  await sync();

  expect(band.batchCount()).toBe(0);
  expect(sumOf('ActivityClassificationDuration') / HOUR_MS).toBeCloseTo(7 * 24, -0.2);
});

test.each([
  ['off the wrist', () => band.wear(false)],
  ['on the charger', () => band.setBattery(80, 'CHARGING')],
])('a day %s has no records, and the next hour has some', async (_, putAway) => {
  putAway();
  clock.jump(24 * HOUR_MS);
  await sync();
  expect(stored('HeartRate')).toEqual([]);

  band.wear(true);
  band.setBattery(80);
  clock.jump(HOUR_MS);
  await sync();
  expect(sumOf('ActivityIntensityDuration') / HOUR_MS).toBeCloseTo(1, 0);
});

test('what is recorded twice in one moment counts twice', async () => {
  band.record({ minutes: 42, steps: 1001, heartRate: 130 });
  band.record({ minutes: 42, steps: 1001, heartRate: 130 });
  expect(await outcomeOf(Connectivity.getAllFitnessData(band.accessory))).toHaveLength(4);
  await sync();

  expect(sumOf('Steps')).toBe(2002);
  expect(stored('HeartRate')[0]).toMatchObject({ amount: 130, unit: 'BeatsPerMinute' });
});

test('a night goes from the intent to sleep to the waking', async () => {
  band.recordNight();
  await sync();

  const states = stored('SleepEvent');
  const wokeAt = nightEndingOn('person-maya', DateTime.now())?.end ?? 0;
  expect([states[0]?.newState, states.at(-1)?.newState]).toEqual(['Intent', 'Awake']);
  expect(states.slice(1).map((one) => one.previousState)).toEqual(
    states.slice(0, -1).map((one) => one.newState),
  );
  expect(Math.abs(Date.parse(states.at(-1)?.startTime ?? '') - wokeAt)).toBeLessThan(5 * 60_000);
});

test('the sync that ends a workout brings all of it, with its pulse', async () => {
  const train = (ExerciseProfile: number) => band.setStates({ ExerciseProfile });
  clock.set('2025-06-13T15:28:20');
  train(2);
  band.setHeartRate(150);
  clock.set('2025-06-13T15:30:20');
  await sync();
  const pulses = stored('HeartRate').map(({ amount }) => amount);
  expect([pulses.at(-1), pulses.filter((pulse) => pulse === 150)]).toEqual([150, [150]]);
  const last = stored('ActivityIntensityDuration').at(-1);
  expect(Number(last?.amount)).toBeGreaterThanOrEqual(2 * 60_000);

  train(0);
  expect(band.batchCount()).toBe(0);
  clock.set('2025-06-13T16:00');
  await sync();
  expect(stored('HeartRate').at(-1)?.amount).toBeLessThan(100);
  expect(band.batchCount()).toBe(0);
});
