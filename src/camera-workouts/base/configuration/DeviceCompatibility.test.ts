/*
 * Runs whole compatibility checks against a simulated phone and the real store. A check's answer
 * shows up in the store, in the precondition and in the phone's storage, and the tests compare
 * these. Every call of beginWorkout builds a new check, while the store stays until it's
 * initialized again. That way a test can tell what a later workout reads from the phone from what
 * the store still holds.
 */
import { beforeEach, expect, test } from 'vitest';

import { getAiwState } from '#camera-workouts/slice';
import { AiwLogger, getDeviceCompatibilityStatus } from '#camera-workouts/vocabulary';
import { initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import type { PlatformName } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { createAnalyticsEventLogger } from '../reports/AnalyticsEventLogger';
import { createReporterServices } from '../reports/reports.fixtures';
import { createExperiencePreconditions } from '../session/ExperiencePreconditions';
import { createDeviceCompatibility } from './DeviceCompatibility';

const { algorithm, analytics, files, platform, steps } = simulatedPhone;

const MODEL = '/documents/aiw/pose';

beforeEach(() => {
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  // The content is base64, and the size counts the decoded bytes: '{}' has 2.
  files.put(MODEL, { size: 2, content: btoa('{}') });
});

/**
 * Undefined until a check or a stored answer has been dispatched.
 */
const isCompatible = () => getAiwState().generalState.isDeviceCompatible;

/**
 * Doesn't reset the store, so a second workout within a test still finds the first one's answer
 * there.
 */
function beginWorkout() {
  const preconditions = createExperiencePreconditions({ logger: AiwLogger });
  preconditions.registerAll();
  const compatibility = createDeviceCompatibility({
    logger: AiwLogger,
    preconditions,
    analyticsEventLogger: createAnalyticsEventLogger(createReporterServices()),
  });
  const isChecked = () => preconditions.preconditionsState.COMPATIBILITY_CHECK_FINISHED;
  return { ...compatibility, isChecked };
}

interface Phone {
  name: PlatformName;
  details?: { deviceModel?: string; osVersion?: string };
  benchmark?: number;
  isExpected: boolean;
}

// The limit of 80,000 ms is inclusive. With the minimum 14.1, version 14.0.1 fails at its second
// part, as 0 is less than 1, and 15 passes at its first.
test.each<Phone>([
  { name: 'android', benchmark: 80_000, isExpected: true },
  { name: 'android', benchmark: 80_001, isExpected: false },
  { name: 'android', details: { deviceModel: 'moto g(60)' }, isExpected: false },
  { name: 'ios', details: { osVersion: '14.10' }, isExpected: true },
  { name: 'ios', details: { osVersion: '15' }, isExpected: true },
  { name: 'ios', details: { osVersion: '14.0.1' }, isExpected: false },
])('$name $details, $benchmark ms: $isExpected', async (phone) => {
  // 9000 ms is far below the limit, so a case without a benchmark is decided by its model or
  // version.
  const { name, details = {}, benchmark = 9000, isExpected } = phone;
  platform.set(name, details);
  algorithm.setBenchmark(benchmark);
  const { checkCompatibility, isChecked, populateStoreWithCurrentCompatibilityStatus } =
    beginWorkout();
  await populateStoreWithCurrentCompatibilityStatus();
  expect(isCompatible()).toBeUndefined();

  await checkCompatibility(MODEL);
  expect(isCompatible()).toBe(isExpected);
  expect(isChecked()).toBe(true);
  expect(await getDeviceCompatibilityStatus()).toBe(isExpected);
  // The check doesn't wait for its event to be reported, hence the polling.
  await expect
    .poll(() => analytics.events('STATUS').map(({ attributes }) => attributes.itemName))
    .toContain('IsDeviceCompatible');
});

test('a phone that was fast enough is believed at the next workout, and one that was too slow tries again', async () => {
  algorithm.setBenchmark(90_000);
  await beginWorkout().checkCompatibility(MODEL);
  expect(isCompatible()).toBe(false);
  algorithm.setBenchmark(9000);
  await beginWorkout().checkCompatibility(MODEL);
  expect(isCompatible()).toBe(true);

  // With an empty store, the answer can only come from the phone. The slow benchmark would turn it
  // to false if it ran.
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  algorithm.setBenchmark(90_000);
  const { checkCompatibility, populateStoreWithCurrentCompatibilityStatus } = beginWorkout();
  await populateStoreWithCurrentCompatibilityStatus();
  expect(isCompatible()).toBe(true);
  await checkCompatibility(MODEL);
  expect(isCompatible()).toBe(true);
});

test('a check that fails shuts nobody out, and is no result', async () => {
  steps.refuse('AiwBenchmarkModel.benchmarkModel', 1);
  const { checkCompatibility, isChecked } = beginWorkout();
  await checkCompatibility(MODEL);
  expect([isCompatible(), isChecked()]).toEqual([true, true]);

  // Had the assumed true been stored, this check would stop there and never measure the 90,000 ms.
  algorithm.setBenchmark(90_000);
  await beginWorkout().checkCompatibility(MODEL);
  expect(isCompatible()).toBe(false);
});

test("a check that ends after its workout is kept, and leaves the next one's store alone", async () => {
  const { checkCompatibility, dispose } = beginWorkout();
  algorithm.setBenchmark(90_000);
  // Not awaited, so that the workout is disposed while its check still runs.
  const check = checkCompatibility(MODEL);
  dispose();
  await check;
  expect(isCompatible()).toBeUndefined();
  expect(await getDeviceCompatibilityStatus()).toBe(false);
});
