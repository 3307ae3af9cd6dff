/*
 * Plays camera workouts through the native modules on fake time and checks which results the
 * application hears. Each test starts with three model files in place and a camera that has been
 * on show for a second. From there it steers the simulated person, angle or camera, lets time
 * pass, and reads what was heard since the last look. The exact waits matter, since each list
 * holds just what fits into that stretch.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { ExerciseTypeIdToExerciseTag, POSSIBLE_REP_ERRORS } from '#camera-workouts/vocabulary';
import {
  AiwAlgoOrchestration,
  AiwBenchmarkModel,
  AiwCameraUtils,
  cameraNativeEvents,
  CameraViews,
  onAiwOrchestratorResult,
  ZNCameraManager,
} from '#native';

import { simulatedPhone } from '../../simulatedPhone';
import { knownErrors } from './formModels';

const { algorithm, angle, appState, camera, files, permissions, person } = simulatedPhone;

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/**
 * The content is stored as Base64, because loading a model decodes it before parsing.
 */
const putModel = (name: string, text = '{"layers":3}') =>
  files.put(`/documents/aiw/${name}`, { size: text.length, content: btoa(text) });

const MODELS = {
  poseUri: 'file:///documents/aiw/pose',
  repsUri: '/documents/aiw/reps',
  formUris: JSON.stringify({ squat: '/documents/aiw/squats', pushup: '' }),
};

/** Events since the last call: yes or no for the person, "rep", or severities. */
function listen() {
  const heard: unknown[] = [];
  onAiwOrchestratorResult(({ type, data }) => {
    if (type === 'PERSON_DETECTION') heard.push(data.isPersonDetected);
    else if (type === 'REP_DETECTION') heard.push('rep');
    else heard.push(JSON.parse(data.formErrors ?? '').errorSeverities);
  });
  return () => heard.splice(0);
}

beforeEach(async () => {
  vi.useFakeTimers();
  permissions.set('camera', 'granted');
  for (const name of ['pose', 'reps', 'squats']) putModel(name);
  CameraViews.show('view');
  // Gives the camera time to start, so that the waits in the tests count from a running one.
  await pass(1);
});

const startExercise = async (exerciseName = 'squat') => {
  const id = await AiwAlgoOrchestration.activate('AIExerciseWithFormError', MODELS);
  await AiwAlgoOrchestration.start(id, { exerciseName, sessionId: 's', exerciseId: 'e' });
  return id;
};

test('models are loaded only from whole files on the phone', async () => {
  const activate = (poseUri: string) =>
    AiwAlgoOrchestration.activate('PersonDetection', { poseUri });
  // A JSON text cut off in the middle: the file is found, but it doesn't parse.
  putModel('half', '{"lay');

  await expect(activate('https://models.test/pose')).rejects.toMatchObject({
    code: 'MODEL_MISSING',
  });
  await expect(activate('/documents/aiw/half')).rejects.toMatchObject({ code: 'MODEL_DAMAGED' });
  await expect(
    AiwAlgoOrchestration.activate('AIExerciseWithFormError', { ...MODELS, repsUri: '' }),
  ).rejects.toMatchObject({ code: 'MODEL_MISSING' });
  algorithm.setBenchmark(90_000);
  expect(await AiwBenchmarkModel.benchmarkModel(MODELS.poseUri, 'CPU')).toBe(90_000);
});

test('the person is told of at the start and at each change, and not outside of a run', async () => {
  const heard = listen();
  const id = await AiwAlgoOrchestration.activate('PersonDetection', MODELS);
  await pass(2);
  // An activated orchestration hears nothing yet: what the camera sees is passed on only while a
  // run is going.
  expect(heard()).toEqual([]);

  await AiwAlgoOrchestration.start(id, { sessionId: 's' });
  await pass(3);
  expect(heard()).toEqual([false, true]);
  person.stand('halfOut');
  await pass(1);
  person.obey();
  await pass(2);
  angle.fall();
  await pass(1);
  expect([angle.current().degrees, heard()]).toEqual([85, [false, true, false]]);
  await pass(6);
  expect([angle.current().degrees, heard()]).toEqual([20, [true]]);

  appState.set('background');
  await pass(1);
  appState.set('active');
  await pass(2);
  expect(heard()).toEqual([false, true]);

  await AiwAlgoOrchestration.stop(id, true);
  person.stand('gone');
  await pass(1);
  expect(heard()).toEqual([]);
});

test('who obeys repeats what the trainer shows, and each mistake follows its repetition', async () => {
  const heard = listen();
  const id = await startExercise();
  await pass(4.5);
  expect(heard()).toEqual([false, true, 'rep', [0, 0, 0, 0, 0], 'rep', [0, 0, 0, 0, 0]]);

  person.exerciseWith([0, 3]);
  await pass(2.5);
  // Severities that weren't given count as 0, so `[0, 3]` comes back with all five places filled.
  expect(heard()).toEqual(['rep', [0, 3, 0, 0, 0]]);
  // This activates a second orchestration before its start is refused. It is never disposed of,
  // which is why one is still held at the end of the test.
  await expect(startExercise()).rejects.toMatchObject({ code: 'RUNNING' });

  const sessionInfoId = await AiwAlgoOrchestration.stop(id, true);
  await pass(5);
  expect([heard(), algorithm.running()]).toEqual([[], null]);
  const metrics = await AiwAlgoOrchestration.getAlgoMetricsSinceStart(id, sessionInfoId);
  // With 0 digits, the frame rate may be off by less than 0.5.
  expect(metrics.calculatorMetrics.avgFrameRate).toBeCloseTo(10, 0);

  await AiwAlgoOrchestration.releaseSessionInfo(id, sessionInfoId, true);
  await expect(
    AiwAlgoOrchestration.getAlgoMetricsSinceStart(id, sessionInfoId),
  ).rejects.toMatchObject({ code: 'UNKNOWN_SESSION' });
  await AiwAlgoOrchestration.dispose(id);
  expect(algorithm.held()).toEqual({ orchestrations: 1, sessions: 0 });
});

test('repetitions that the camera misses are not made up for', async () => {
  const heard = listen();
  await startExercise('pushup');
  person.stand('inFrame');
  person.bend(6, 1000);
  await pass(2.2);
  // After 2.2 seconds, two of the six one-second repetitions are complete.
  expect(heard()).toEqual([true, 'rep', 'rep']);

  person.stand('gone');
  await pass(2);
  person.stand('inFrame');
  await pass(0.5);
  // The third and fourth repetitions ended while nobody was in view. Only the person's leaving and
  // return are told, with no late "rep".
  expect(heard()).toEqual([false, true]);
  appState.set('background');
  await pass(1);
  appState.set('active');
  person.bend(1, 1000);
  await pass(1.5);
  expect([camera.status(), heard()]).toEqual(['on', ['rep']]);
});

test('the camera says how its start went to who has asked', async () => {
  const heard = vi.fn<(outcome: unknown) => void>();
  cameraNativeEvents.cameraModuleInitialized(() => heard('on'));
  cameraNativeEvents.cameraModuleInitializationError(({ message }) => heard(message));
  cameraNativeEvents.cameraSimuVideoFinishedReading(({ iteration }) => heard(iteration));
  const restart = async () => {
    await ZNCameraManager.stopModule();
    CameraViews.show('another');
    AiwCameraUtils.notifyInitializeCamera();
    await pass(1);
  };
  await restart();
  await ZNCameraManager.startStreamingSimuFrames('/documents/aiw/pose', 2);
  await pass(13);
  camera.inUseElsewhere();
  await restart();

  // The first start, before each test, had no listener yet, so "on" is heard once, from the first
  // restart. The video is read twice, and the second restart fails because the camera is taken by
  // then.
  expect(heard.mock.calls.flat()).toEqual(['on', 1, 2, 'IN_USE']);
});

test('the models know as many errors as the application has names for', () => {
  const named = Object.entries(POSSIBLE_REP_ERRORS).map(([typeId, errors]) => {
    const tag = Reflect.get(ExerciseTypeIdToExerciseTag, typeId);
    // Puts an underscore before each capital but the first, so a tag such as `SidePlank` would
    // become `side_plank`.
    const name = String(tag).replaceAll(/(?<!^)(?=[A-Z])/g, '_');
    return [name.toLowerCase(), errors.length];
  });
  // `toMatchObject` lets the models know further exercises, but each one that the application
  // names must have the same number of errors.
  expect(knownErrors).toMatchObject(Object.fromEntries(named));
});

test('a phone that is slow to look misses no repetition', async () => {
  const heard = listen();
  await startExercise('pushup');
  person.stand('inFrame');
  await pass(0.2);
  person.bend(2, 1000);
  // Moves the clock by 2.1 seconds without firing a timer. Both repetitions are over by the next
  // look, which has to report the two of them.
  vi.setSystemTime(Date.now() + 2100);
  await pass(0.2);
  expect(heard()).toEqual([true, 'rep', 'rep']);
});
