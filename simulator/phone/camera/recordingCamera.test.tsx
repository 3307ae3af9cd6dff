/*
 * Runs the simulated recording camera through the public native modules and checks the files,
 * events and error codes it leaves. Fake timers drive everything: a test shows the view, lets a
 * second pass so that the camera opens, then records, interrupts or looks for a person.
 */
import { render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { CameraManager, onMiniClip, PersonDetection } from '#native';
import { RecordingCamera } from '#native/recording-camera';

import { simulatedPhone } from '../simulatedPhone';

const { appState, camera, files, permissions, person, platform } = simulatedPhone;
const TAKE = '/documents/takes/exercise_2/a';

let view: ReturnType<typeof render>;

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

async function show() {
  view = render(<RecordingCamera />);
  await pass(1);
}

beforeEach(() => {
  vi.useFakeTimers();
  permissions.set('camera', 'granted');
});

afterEach(() => view.unmount());

// Clips fall due at 3 s and 6 s. Stopping at 7 s stores the remaining second as the third clip,
// the only one marked as last.
test('iOS reports a clip every 3 s, and the last one as such', async () => {
  platform.set('ios');
  await show();
  const clips = vi.fn<Parameters<typeof onMiniClip>[0]>();
  onMiniClip(clips);
  await CameraManager.startRecordVideo(TAKE, null);
  await pass(7);
  expect(await CameraManager.stopRecordVideo()).toBe(TAKE);

  const paths = [1, 2, 3].map((index) => `${TAKE}/${index}.mp4`);
  expect(clips.mock.calls.map(([clip]) => clip)).toEqual(
    paths.map((chunkOutputPath, at) => ({
      outputDirectory: TAKE,
      chunkOutputPath,
      index: at + 1,
      isLast: at === 2,
    })),
  );
  expect(files.paths(TAKE)).toEqual(paths);
});

test('Android has one file, which grows', async () => {
  await show();
  await CameraManager.startRecordVideo(TAKE, null);
  const path = `${TAKE}/recording.mp4`;
  expect(await CameraManager.getOutputUrl()).toBe(path);
  await pass(3);
  // Three seconds at 250,000 bytes each come to 750,000. The looser bound leaves room for a last
  // save that lags behind.
  expect(files.freeSpace()).toBeLessThan(32_000_000_000 - 500_000);
  expect(await CameraManager.stopRecordVideo()).toBe(path);
  expect(await CameraManager.getOutputUrl()).toBeNull();
  expect(files.paths(TAKE)).toEqual([path]);
});

// 300,000 bytes hold little more than a second of film, so the growing file exceeds them within
// the four seconds that pass below.
test.each([
  ['ENOSPC', () => files.setFreeSpace(300_000)],
  ['CLOSED', () => appState.set('background')],
  ['IN_USE', () => camera.inUseElsewhere()],
])(
  'a recording that ends by itself is never taken for a whole one: %s',
  async (code, interrupt) => {
    await show();
    await CameraManager.startRecordVideo(TAKE, null);
    interrupt();
    await pass(4);
    await expect(CameraManager.stopRecordVideo()).rejects.toMatchObject({ code });
    // The failed stop has already cleared the recording, so its reason is told once and a second
    // stop finds nothing.
    await expect(CameraManager.stopRecordVideo()).rejects.toMatchObject({ code: 'NOT_RECORDING' });
  },
);

test('a full phone records nothing', async () => {
  await show();
  files.setFreeSpace(0);
  await expect(CameraManager.startRecordVideo(TAKE, null)).rejects.toMatchObject({
    code: 'ENOSPC',
  });
});

test('the camera is on again after the background, and off for good once it is stopped', async () => {
  await show();
  appState.set('background');
  expect(await CameraManager.isCameraInitialized()).toBe(false);
  appState.set('active');
  await pass(1);
  expect(await CameraManager.isCameraInitialized()).toBe(true);

  // Stopping clears the mark that makes the camera reopen after the background, so returning
  // changes nothing. Only a newly shown view opens it again.
  await CameraManager.stopModule();
  appState.set('background');
  appState.set('active');
  await pass(1);
  expect(camera.status()).toBe('off');
  view.unmount();
  await show();
  expect(camera.owner()).toBe('RecordingCamera');
});

test('a person steps in when they are looked for', async () => {
  await show();
  const look = async (): Promise<{ maxPoint: number[]; maxConfidence: number }[]> =>
    JSON.parse(await PersonDetection.getPoseKeyPoints());
  // The first look only calls the person, who needs 800 ms to step in. The second look, a second
  // later, finds all points.
  expect((await look()).every(({ maxConfidence }) => maxConfidence === 0)).toBe(true);
  await pass(1);
  const points = await look();
  expect(points).toHaveLength(14);
  expect(points.every(({ maxConfidence }) => maxConfidence > 0.9)).toBe(true);

  // Placing the person by hand makes them ignore the application, so the next look doesn't call
  // them back.
  person.stand('gone');
  expect((await look())[0]?.maxConfidence).toBe(0);
  await CameraManager.stopModule();
  await expect(look()).rejects.toMatchObject({ code: 'CAMERA_OFF' });
});
