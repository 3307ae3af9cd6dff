import { encode } from 'js-base64';
import { expect, test, vi } from 'vitest';

import type { TwirlReport } from '#native';
import { Ethnicity } from '#platform/health-data';
import { ONE_DAY_MS, ONE_HOUR_MS } from '#platform/utilities';
import { simulatedBodyScan, simulatedHealthData, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { MAYAS_FILES } from '../../history/history.fixtures';
import type { CaptureEvent } from '../machine/vocabulary';

const { clock, files, network, permissions, steps } = simulatedPhone;
const { bodyScansOf } = simulatedHealthData;

const person = {
  age: 34,
  sex: 'female',
  ethnicity: Ethnicity.White,
  weightInKg: 61.5,
  heightInCm: 168,
} as const;

const start = () =>
  launch(async () => {
    const { openStore } = await import('../../history/history.fixtures');
    openStore();
    const { startBodyScan } = await import('../../start/startBodyScan');
    startBodyScan();
    return {
      ...(await import('./createCapture')),
      ...(await import('../../history')),
      ...(await import('#native')),
    };
  });

/** Lets time pass. Loading and signing take no time on the phone's clock. */
async function pass(seconds: number) {
  for (let left = seconds * 4; left > 0; left -= 1) {
    await vi.advanceTimersByTimeAsync(250);
    await vi.dynamicImportSettled();
  }
}

type Run = Awaited<ReturnType<typeof start>>;

function toEvent(report: TwirlReport): CaptureEvent {
  switch (report.kind) {
    case 'feedback':
      return { type: 'feedbackChanged', feedback: report.feedback };
    case 'exposure':
      return { type: 'exposureAdjusted', adjustment: report.adjustment };
    case 'frame':
      return { type: 'frameTaken', frame: report.frame };
    case 'video':
      return { type: 'filmTaken', film: report.video };
    case 'turnEnd':
      return { type: 'turnEnded' };
    case 'error':
      return { type: 'cameraFailed', code: report.error.code };
  }
}

/** Runs a capture without its page: the camera's reports go to the capture. */
async function scan({ createCapture, onTwirlReport, TwirlCamera }: Run): Promise<void> {
  const view = 'view';
  let isOpen = false;
  let isOver = false;
  const { states, dispatch, open } = createCapture(person, {
    dispatchNativeTwirlCommand: (command) => TwirlCamera.command(view, command),
    leave: () => void (isOver = true),
    beginAnew() {},
  });
  onTwirlReport(({ report }) => dispatch(toEvent(report)));
  states.subscribe(({ phase, setup, hasTurnBegun }) => {
    if (!setup) return;
    const { directory } = setup;
    const settings = { directory, phase: hasTurnBegun ? 'twirl' : 'preTwirl' } as const;
    TwirlCamera[isOpen ? 'adjust' : 'open'](view, settings);
    isOpen = true;
    if (phase === 'aligning') setTimeout(() => dispatch({ type: 'aligned' }), 500);
  });
  const close = open();
  for (let left = 60; left > 0 && !isOver; left -= 1) await pass(1);
  TwirlCamera.close(view);
  close();
  await pass(3);
}

test('a scan whose result waits to be stored outlasts a kill', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  permissions.set('camera', 'granted');
  const run = await start();
  const stop = steps.stopBefore('PutVisualBodyComposition');
  await Promise.race([stop.reached, scan(run)]);

  const { fetchMostRecentScans, getVbcScans } = await start();
  const asked = fetchMostRecentScans();
  await pass(2);
  await asked;
  expect(bodyScansOf('person-maya')).toHaveLength(1);
  expect(getVbcScans().size).toBe(1);
  expect(files.paths(`${MAYAS_FILES}/kept`)).toHaveLength(6);
});

/** Runs a scan until its person has turned, and waits for a result that doesn't come. */
async function scanInVain(causeTrouble: () => void) {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  permissions.set('camera', 'granted');
  const run = await start();
  causeTrouble();
  void scan(run);
  await pass(55);
  expect(bodyScansOf('person-maya')).toEqual([]);
}

const computeForAnHour = () => simulatedBodyScan.setComputing({ takesMs: 3_600_000 });

test.each([
  ['is being worked out', computeForAnHour],
  ['waits for a network since before its turn', () => network.goOffline()],
])('a scan that %s outlasts a kill', async (_, causeTrouble) => {
  await scanInVain(causeTrouble);
  simulatedBodyScan.setComputing({ takesMs: 1000 });
  network.goOnline();
  const { getVbcScans } = await start();
  await pass(10);
  expect(bodyScansOf('person-maya')).toMatchObject([{ assets: { length: 6 } }]);
  expect(getVbcScans().size).toBe(1);
  expect(files.paths(`${MAYAS_FILES}/kept`)).toHaveLength(6);
  expect(files.paths()).toHaveLength(6);
});

const TAKEN_AT = '2026-01-05T08:00:00.000+01:00';

test.each([
  ['is cut off', '{"person":{"age"', expect.any(String)],
  ['lacks most of its fields', JSON.stringify({ takenAt: TAKEN_AT, frames: [{}] }), TAKEN_AT],
])('a turned scan whose note %s has its result', async (_, note, startTime) => {
  await scanInVain(computeForAnHour);
  simulatedBodyScan.setComputing({ takesMs: 1000 });
  const path = files.paths().find((one) => one.endsWith('/scan.json')) ?? '';
  files.put(path, { size: note.length, content: encode(note) });
  const { fetchMostRecentScans } = await start();
  void fetchMostRecentScans();
  await pass(10);
  expect(bodyScansOf('person-maya')).toMatchObject([{ startTime, assets: { length: 6 } }]);
  expect(files.paths(`${MAYAS_FILES}/kept`)).toHaveLength(6);
});

test('a scan that is refused after a kill, and for days, leaves no photo, on the phone or in the cloud', async () => {
  await scanInVain(computeForAnHour);
  simulatedBodyScan.setComputing({ takesMs: 1000, fails: true });
  for (const pause of [ONE_HOUR_MS, 7 * ONE_DAY_MS, ONE_DAY_MS, ONE_DAY_MS]) {
    await start();
    await pass(30);
    expect(files.paths(MAYAS_FILES)).toHaveLength(5);
    clock.jump(pause);
  }
  await start();
  await pass(30);
  expect([files.paths().length, storedObjects().length]).toEqual([0, 0]);
});

test('killed at any step, a capture leaves the pictures of a stored scan, and no other', async () => {
  vi.useFakeTimers();
  await killAtEveryStep({
    prepare() {
      simulatedPhone.reset({ signedIn: true });
      permissions.set('camera', 'granted');
    },
    start,
    run: scan,
    async check({ fetchMostRecentScans }) {
      const hasTurned = files.paths().some((path) => path.endsWith('/scan.json'));
      const asked = fetchMostRecentScans();
      await pass(2);
      await asked;
      await pass(8);
      const [stored] = bodyScansOf('person-maya').map(({ vbcSessionId }) => String(vbcSessionId));
      const kept = files.paths().filter((path) => path.startsWith(`${MAYAS_FILES}/kept/${stored}`));
      expect(Boolean(stored) || !hasTurned).toBe(true);
      expect(kept).toHaveLength(stored ? 6 : 0);
      expect(files.paths()).toEqual(kept);
      expect(stored ? [] : storedObjects()).toEqual([]);
    },
  });
});
