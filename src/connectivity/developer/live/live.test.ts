/*
 * Plays both live pages through against a simulated band, from the buttons to the printout and the
 * band's own state. Each test starts from a reset phone with a paired band, and `open` must run
 * before time is advanced, as it installs the fake clock. Progress is read from the sample numbers
 * in the printout, so it is measured as a user would see it.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { isShown, open, pageText, pass, press, takeAlerts } from '../developer.fixtures';

const { appState, band } = simulatedPhone;

const printout = () => screen.getByTestId('live-printout').textContent;
/**
 * Without a sample in the printout this is NaN, and a count based on it fails its comparison.
 */
const sampleNumber = () => Number(/Sample \[(\d+)]/.exec(printout())?.[1]);

async function countSamples(seconds: number) {
  const before = sampleNumber();
  await pass(seconds * 1000);
  return sampleNumber() - before;
}

async function startLatencyTest() {
  await open('LiveHeartRateLatencyTestPage');
  await press('LiveFitness');
  await press('Start LHR');
  // With the 500 ms that `press` waits, 1100 ms have passed since the tap, enough for the first
  // sample.
  await pass(600);
}

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('live heart rate goes on, resumes, and rests off the wrist and in the background', async () => {
  await startLatencyTest();
  // A single start lasts a minute, so 70 samples in 70 seconds need the keep-alive at every 30th
  // sample.
  expect(await countSamples(70)).toBeGreaterThanOrEqual(70);
  expect(printout()).toMatch(/"beatsPerMinute": \d+[^]*LHR recorded: 1000\n/);

  band.endLiveData();
  expect(await countSamples(3)).toBeGreaterThan(1);
  expect(pageText()).toContain('Stop Live Fitness Data Event: heartRate');

  band.wear(false);
  expect(await countSamples(3)).toBe(0);

  band.wear(true);
  act(() => appState.set('background'));
  await pass();
  expect(band.state().live).toBeNull();

  act(() => appState.set('active'));
  expect(await countSamples(3)).toBeGreaterThan(1);
});

test('after a stop the next test counts and times from its own start', async () => {
  await startLatencyTest();
  // Several samples arrive first, so that Sample [1] below proves that the count began anew.
  await pass(5000);
  await press('Stop LHR');
  expect(band.state().live).toBeNull();

  await press('Start LHR');
  await pass(600);
  expect(printout()).toMatch(/^Sample \[1][^]*TestStarted: 1(\.\d+)?$/);
});

test('a refused start is told, and a broken payload prints as its failure', async () => {
  band.refuse('startLiveFitnessData');
  await startLatencyTest();
  expect(takeAlerts()).toEqual([
    expect.stringMatching(/^Error while starting live fitness data:\n./),
  ]);
  // The refused start never reached `running.next(true)`, so the button still says Start.
  expect(isShown('Start LHR')).toBe(true);

  band.report('LiveFitnessDataEvent', 'Cv8=');
  await pass();
  expect(printout()).toMatch(/Error/);
  band.report('LiveFitnessDataEvent', '');
  await pass();
  expect(printout()).toBe('none');
});

test('the controller page starts and stops categories, and sets the exercise profile', async () => {
  await open('LiveFitnessControllerTestPage');
  await press('LFDCmb');
  await press('Start H&C');
  expect(takeAlerts()).toEqual(['Starting Live Fitness Data for Categories HR,Cal']);
  await press('LFD');
  await press('Stop HR');
  expect(takeAlerts()).toEqual(['Stopping Live Fitness Data for Categories HR']);
  await pass(1000);
  expect(band.state().live?.categories).toEqual(['calories']);
  expect(printout()).toContain('caloriesV1');

  await press('ActTyp');
  await press('LowCadency(3)');
  await press('Get State');
  // Writing shows no alert when it succeeds, so the one from reading stands alone here.
  expect(takeAlerts()).toEqual(['Returned State was 3']);
});
