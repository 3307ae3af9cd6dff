import { render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { type ExerciseGroup, ExerciseGroupType, MeasurmentType } from '#movement/for-workouts';
import { CameraManager, ChunkUploader, NativeUtils } from '#native';
import { RecordingCamera } from '#native/recording-camera';
import { range } from '#platform/utilities';
import { simulatedCloud, simulatedMovement, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { MAYA, startMovementStore } from '../../movement.fixtures';
import { fetchCloudStorageCredentials, openStorage } from '../cloud-storage';
import { braskSessionManager } from '../sessions';
import {
  type AssessmentUploads,
  clearVideoContent,
  createAssessmentUploads,
  newTakeDirectory,
  type Take,
} from './index';

const { files, network, permissions, platform, steps } = simulatedPhone;
const objectStorage = simulatedCloud.service('objectStorage');

const SYSTEMS = ['ios', 'android'] as const;

const exercise = {
  title: 'Squat',
  type: 'Squat',
  subtype: 'Front',
  measurement: {
    type: MeasurmentType.TIME_BASED,
    typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 9000 },
  },
  captureVideo: {},
  instructionVideos: [],
};

const groupOf = (count: number): ExerciseGroup => ({
  exerciseGroupId: '3',
  title: 'Assessment',
  type: ExerciseGroupType.EVALUATION,
  exerciseIds: range(0, count).map(String),
  exercises: range(0, count).map(() => exercise),
});

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/** Waits for a condition. Requests take real time, and the waits between them the phone's. */
const see = (look: () => unknown, expected: unknown) =>
  vi.waitFor(
    async () => {
      await pass(0.5);
      expect(look()).toEqual(expected);
    },
    { interval: 5 },
  );

let view: ReturnType<typeof render>;
let sessionId: string;
let uploads: AssessmentUploads;
const listener = {
  onExerciseUploaded: vi.fn<(index: number) => void>(),
  onProgress: vi.fn<() => void>(),
  onExerciseFailed: vi.fn<(index: number) => void>(),
};
const uploaded = () => listener.onExerciseUploaded.mock.calls.flat();
const failed = () => listener.onExerciseFailed.mock.calls.flat();

async function start(system: (typeof SYSTEMS)[number], exercises = 2) {
  await startMovementStore();
  platform.set(system);
  permissions.set('camera', 'granted');
  const settings = await fetchCloudStorageCredentials();
  const options = { skipsInstructions: true, cseCmkId: '' };
  ({ sessionId } = await braskSessionManager.startEvaluationSession(groupOf(exercises), options));
  uploads = createAssessmentUploads({
    sessionId,
    storage: openStorage(settings, sessionId),
    ...listener,
  });
  vi.useFakeTimers();
  view = render(<RecordingCamera />);
  await pass(1);
}

async function begin(index: number): Promise<Take> {
  const started = braskSessionManager.startEvaluationExercise(sessionId, index, 'Chunks');
  const take = { index, directory: await newTakeDirectory(index), started };
  uploads.beginTake(take);
  await CameraManager.startRecordVideo(take.directory, null);
  return take;
}

async function finish(take: Take, seconds: number) {
  const outputPath = await CameraManager.stopRecordVideo();
  uploads.endTake(take, { outputPath, seconds, metadata: {} });
}

async function film(index: number, seconds = 7) {
  const take = await begin(index);
  await pass(seconds);
  await finish(take, seconds);
  return take;
}

/** Lists each written file as "exercise/name". */
function written(): string[] {
  const ids =
    simulatedMovement
      .sessionsOf(MAYA)
      .at(-1)
      ?.takes.map(({ id }) => id) ?? [];
  return storedObjects(`maya/${MAYA}/${sessionId}/`)
    .flatMap(({ key, timesWritten }) => range(0, timesWritten).map(() => key.split('/').slice(-2)))
    .map(([id = '', name]) => `${ids.indexOf(id)}/${name}`)
    .sort();
}
const timesEnded = () =>
  simulatedMovement
    .sessionsOf(MAYA)
    .at(-1)
    ?.takes.map((take) => take.timesEnded);
const films = () => files.paths('/documents').filter((path) => path.endsWith('.mp4'));

beforeEach(() => vi.clearAllMocks());
afterEach(async () => {
  await uploads.stop();
  view.unmount();
});

test.each(SYSTEMS)(
  '%s: a film goes up with what tells of it, and leaves the phone',
  async (system) => {
    await start(system);
    await film(0);
    await see(uploaded, [0]);

    const clips = system === 'ios' ? ['0/1', '0/2', '0/3'] : ['0/1', '0/2'];
    expect(written()).toEqual([...clips, '0/clip.json', '0/metadata.json']);
    const metadata = storedObjects().find(({ key }) => key.endsWith('metadata.json'));
    expect(JSON.parse(atob(metadata?.content ?? ''))).toEqual({
      chunks: clips.length,
      videoDuration: 7,
    });
    expect(timesEnded()).toEqual([1]);
    expect(films()).toEqual([]);
    expect(listener.onProgress).toHaveBeenCalled();
  },
);

test('android: it goes up by a phone that can end no upload', async () => {
  await start('android');
  unpromised.set('left out');
  await film(0);
  await see(uploaded, [0]);
  expect(written()).toEqual(['0/1', '0/2', '0/clip.json', '0/metadata.json']);
});

test('android: an upload that has ended with its file, before that counts, is not begun again', async () => {
  await start('android');
  const take = await begin(0);
  await pass(7);
  const outputPath = await CameraManager.stopRecordVideo();
  await ChunkUploader.stopUpload?.(outputPath);
  await see(written, ['0/1', '0/2', '0/metadata.json']);
  expect(uploaded()).toEqual([]);
  uploads.endTake(take, { outputPath, seconds: 7, metadata: {} });
  await see(uploaded, [0]);
  expect(written()).toEqual(['0/1', '0/2', '0/clip.json', '0/metadata.json']);
});

test.each(SYSTEMS)(
  '%s: eight minutes of film outlast a network that drops five times',
  async (system) => {
    await start(system, 8);
    objectStorage.delay(2000);

    for (const index of range(0, 8)) {
      const take = await begin(index);
      await pass(20);
      if (index < 5) network.goOffline();
      await pass(30);
      network.goOnline();
      await pass(9);
      await finish(take, 59);
    }
    await see(() => uploaded().length, 8);

    const names = system === 'ios' ? range(0, 20) : range(0, 15);
    const expected = range(0, 8).flatMap((index) => [
      ...names.map((name) => `${index}/${name + 1}`),
      `${index}/clip.json`,
      `${index}/metadata.json`,
    ]);
    expect(written()).toEqual(expected.sort());
    expect(timesEnded()).toEqual(range(0, 8).map(() => 1));
    expect(films()).toEqual([]);
    expect(failed()).toEqual([]);
  },
);

test.each(SYSTEMS)(
  '%s: an abandoned take stops alone, and the next one of the exercise counts',
  async (system) => {
    await start(system);
    // Once before the first clip, and once after it.
    for (const seconds of [1, 4]) {
      const take = await begin(0);
      await pass(seconds);
      await CameraManager.stopRecordVideo();
      await uploads.abandonTake(take);
      expect(films()).toEqual([]);
    }
    const before = written();
    await film(0);
    await see(uploaded, [0]);

    expect(written().filter((name) => !name.startsWith('2/'))).toEqual(before);
    expect(before).not.toContain('1/metadata.json');
    expect(timesEnded()).toEqual([0, 0, 1]);
  },
);

test.each(SYSTEMS)(
  '%s: of the exercise during which somebody leaves, the service hears that there is no film',
  async (system) => {
    await start(system);
    const take = await begin(0);
    await take.started;
    await pass(1);
    await Promise.all([uploads.stop(), pass(1)]);
    const [metadata, ...others] = storedObjects(`maya/${MAYA}/${sessionId}/`);
    expect([metadata?.key.split('/').at(-1), others]).toEqual(['metadata.json', []]);
    expect(JSON.parse(atob(metadata?.content ?? ''))).toEqual({ chunks: 0, videoDuration: 0 });
  },
);

test('what an abandoned film has cost is measured, if any of it was on its way', async () => {
  await start('ios');
  const counted = () =>
    simulatedPhone.metrics
      .list()
      .filter(({ methodName }) => methodName.startsWith('abort'))
      .map(({ methodName, metric }) => `${methodName} ${metric}`);
  // The camera has refused to film.
  const started = braskSessionManager.startEvaluationExercise(sessionId, 0);
  const unfilmed = { index: 0, directory: await newTakeDirectory(0), started };
  uploads.beginTake(unfilmed);
  await uploads.abandonTake(unfilmed);
  expect(counted()).toEqual(['abortUpload chunkProcessorNotExists']);

  const take = await begin(0);
  await pass(4);
  await CameraManager.stopRecordVideo();
  await uploads.abandonTake(take);
  expect(counted()[1]).toBe('abortMetrics totalUploadTime');
});

test.each(SYSTEMS)(
  '%s: when nobody wants the films any more, they go and nothing more is written',
  async (system) => {
    const endings = {
      cancelled: () => uploads.stop(),
      signedOut: () => clearVideoContent(),
    };
    for (const end of Object.values(endings)) {
      await start(system);
      const take = await begin(0);
      await take.started;
      network.goOffline();
      await pass(7);
      await finish(take, 7);
      await begin(1);
      await pass(4);
      await CameraManager.stopRecordVideo();
      await end();
      await pass(0.1);
      expect(films()).toEqual([]);

      network.goOnline();
      await pass(120);
      expect(written()).toEqual([]);
      view.unmount();
      vi.useRealTimers();
    }
    expect([...uploaded(), ...failed()]).toEqual([]);
  },
);

test.each(SYSTEMS)('%s: a service that fails for a while costs nothing', async (system) => {
  await start(system);
  objectStorage.refuse(503, 6);
  await film(0);
  await see(uploaded, [0]);
  expect(new Set(written()).size).toBe(written().length);
});

test.each([
  ['ios', 'objectStorage'],
  ['android', 'objectStorage'],
  ['ios', 'movement'],
] as const)('%s: hours in which %s takes nothing cost no film', async (system, name) => {
  const service = simulatedCloud.service(name);
  await start(system);
  const take = await begin(0);
  await take.started;
  service.refuse(503);
  await pass(7);
  await finish(take, 7);
  // Without the view, as the camera's pictures would make hours of fake time slow.
  view.unmount();
  const end = Date.now() + 2 * 3_600_000;
  const seeEnd = async () => {
    await pass(60);
    expect(Date.now()).toBeGreaterThan(end);
  };
  await vi.waitFor(seeEnd, { interval: 5 });
  expect(failed()).toEqual([]);

  service.recover();
  await see(uploaded, [0]);
});

test.each([
  ['ios', 'first clip'],
  ['android', 'first clip'],
  ['ios', 'end'],
] as const)(
  '%s: a film whose %s alone never gets through is given up, and told once it counts',
  async (system, part) => {
    await start(system);
    const take = await begin(0);
    const { uploadedChunksPath } = await take.started;
    steps.refuse(
      part === 'end'
        ? `movement.simulated.test/session-orchestrator/v1/sessions/${sessionId}/exercises/0/end`
        : `objects.simulated.test/movement-sessions/${uploadedChunksPath.key}/1`,
    );
    await pass(7);
    await finish(take, 7);
    view.unmount();
    const seeFailed = async () => {
      await pass(20);
      expect(failed()).toEqual([0]);
    };
    await vi.waitFor(seeFailed, { interval: 5 });
    view = render(<RecordingCamera />);
    await pass(1);
    expect(films()).toEqual([]);

    await film(1);
    await see(uploaded, [1]);
    expect(timesEnded()).toEqual([0, 1]);
  },
);

test.each(SYSTEMS)(
  '%s: the orchestrator hears of the end as soon as it listens',
  async (system) => {
    await start(system);
    const take = await begin(0);
    await pass(4);
    await take.started;
    simulatedCloud.service('movement').refuse(503, 6);
    await finish(take, 4);
    await see(uploaded, [0]);
    expect(timesEnded()).toEqual([1]);
  },
);

test.each(SYSTEMS)('%s: a full phone ends the take, and keeps nothing of it', async (system) => {
  await start(system);
  const take = await begin(0);
  files.setFreeSpace(500_000);
  await pass(9);
  await expect(CameraManager.stopRecordVideo()).rejects.toMatchObject({ code: 'ENOSPC' });
  await uploads.abandonTake(take);
  expect(films()).toEqual([]);
  await pass(60);
  expect([...uploaded(), ...failed()]).toEqual([]);
});

test.each([
  ['first', 0],
  ['only when it is told of again', 4],
])('clips that are told of twice, and the end %s, go up once each', async (_name, endsAt) => {
  await start('ios');
  const started = braskSessionManager.startEvaluationExercise(sessionId, 0);
  const take = { index: 0, directory: await newTakeDirectory(0), started };
  uploads.beginTake(take);
  await NativeUtils.mkdir(take.directory);
  for (const [place, index] of [3, 1, 1, 2, 3].entries()) {
    const chunkOutputPath = `${take.directory}/${index}.mp4`;
    files.put(chunkOutputPath, { size: 750_000, shows: 'exercise-3s.mp4' });
    const isLast = index === 3 && place >= endsAt;
    const clip = { outputDirectory: take.directory, chunkOutputPath, index, isLast };
    simulatedPhone.sendEvent('ZNCameraManager', 'miniClip', clip);
  }
  uploads.endTake(take, { outputPath: take.directory, seconds: 9, metadata: {} });
  await see(uploaded, [0]);
  expect(written()).toEqual(['0/1', '0/2', '0/3', '0/clip.json', '0/metadata.json']);
});

test('a slow upload on Android counts as moving, but not for ever', async () => {
  await start('android');
  const take = await begin(0);
  await pass(12);
  await take.started;
  objectStorage.silence();
  await finish(take, 12);
  await pass(55);
  expect(listener.onProgress).toHaveBeenCalledTimes(1);
  await pass(300);
  expect(listener.onProgress).toHaveBeenCalledTimes(2);
  // Stopping waits for what may still arrive.
  await Promise.all([uploads.stop(), pass(45)]);
});

test('what a kill has left on the phone goes too, and a failure is no success', async () => {
  await start('ios');
  const directory = await newTakeDirectory(0);
  await NativeUtils.mkdir(directory);
  files.put(`${directory}/1.mp4`, { size: 750_000, shows: 'exercise-3s.mp4' });
  steps.refuse('Files.remove', 1);
  await expect(clearVideoContent()).rejects.toBeInstanceOf(Error);
  await clearVideoContent();
  expect(films()).toEqual([]);
});

test('a film that waited for hours goes up with new credentials', async () => {
  await start('ios');
  const take = await begin(0);
  await take.started;
  network.goOffline();
  await pass(7);
  await finish(take, 7);
  view.unmount();
  await pass(3700);
  network.goOnline();
  await see(uploaded, [0]);
});
