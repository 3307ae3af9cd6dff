/*
 * Checks what a listener for one night hears once the sleep data has been initialized. `follow`
 * registers the listener, starts the source and returns the last state, so each test sets up its
 * treatments and troubles before it calls `follow`.
 */
import { DateTime } from 'luxon';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { BivoData, resetBivoData } from '#biometrics/data';
import { createRelativeTime } from '#platform/relative-time';
import { gatesOf, simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { sleepSummaries } from '../summary';
import { resetWithTreatments } from '../summary/summary.fixtures';
import { initializeBivoSleepData } from './index';

const thursday = createRelativeTime(DateTime.fromISO('2025-06-12'), 'D');

/** Listens before there is a source, and gives what is heard last. */
async function follow() {
  const listener = vi.fn<(state: unknown) => void>();
  // `addListener` returns the function that ends the listening, which runs when the test is over.
  onTestFinished(BivoData.sleepData.addListener(thursday, listener));
  initializeBivoSleepData();
  // The async variant also lets promises settle between the timers, which the simulated requests
  // need.
  await vi.advanceTimersByTimeAsync(10_000);
  // Stays undefined if nothing was heard, and then the comparison fails.
  return listener.mock.lastCall?.[0];
}

beforeEach(async () => {
  vi.useFakeTimers();
  // Resets the treatments first; a test sets its own on top.
  resetWithTreatments();
  resetBivoData();
  await sleepSummaries.forget();
});

test('who follows a night gets its figures, and what is left out as unavailable', async () => {
  simulatedPhone.experiments.setTreatment('SLEEP_RIVUZE_427733', 'T1');
  gatesOf().setTreatment('Sleep-Biometric-SkinTemperature-Render', 'T1');
  simulatedHealthData.setSleepTrouble('omitted');
  expect(await follow()).toEqual({
    type: 'Success',
    data: {
      biometrics: expect.objectContaining({
        SleepScore: {
          featureStatus: 'Available',
          value: { value: expect.any(Number), unit: null, threshold: 'Great' },
        },
        SleepDuration: {
          featureStatus: 'Available',
          value: { value: expect.any(Number), unit: null },
        },
        SkinTemperature: { featureStatus: 'Unavailable' },
      }),
    },
  });
});

test('a service that refuses is an error', async () => {
  simulatedCloud.service('healthData').refuse(503);
  // The listener gets a state of type `Error` with null figures, not an exception, and the message
  // doesn't mention the 503.
  expect(await follow()).toEqual({
    type: 'Error',
    data: { biometrics: null },
    error: new Error('Failed to get current week data'),
  });
});
