import { DateTime } from 'luxon';
import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import {
  createExperiencePreconditions,
  createStatumState,
  domainState,
  fileSystem,
  storage,
  type SessionMetadata,
} from '#camera-workouts/base';
import { AiwModelKey } from '#camera-workouts/content';
import {
  aiwActionCreators as actions,
  allExercisesOf,
  getAiwState,
  type HostedAssets,
} from '#camera-workouts/slice';
import {
  AIW_COHORTIXS,
  AiwLogger,
  SetupPrecondition,
  WorkoutPrecondition,
  type ExerciseTypeId,
} from '#camera-workouts/vocabulary';
import type { DomainAction } from '#core/manifest';
import { dispatch, initializeStatumFromManifests, subscribe } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { CameraViews } from '#native';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedPhone } from '#simulator/phone';

import { createExperience, createReports } from '../capture.fixtures';
import { createAiwCameraManager } from '../phone/AiwCameraManager';
import type { IngestionClient } from '../uploads/IngestionClient';
import { createAmeManagement } from './AmeManagement';
import { shouldRecordAndIngestVideoClips } from './CameraAdaptor';

const { algorithm, build, experiments, files, permissions, person, steps } = simulatedPhone;

const RECORDINGS = '/documents/aiw/camera_recordings';

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const change = (...changes: DomainAction[]) => changes.forEach(dispatch);

beforeEach(async () => {
  vi.useFakeTimers();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  domainState.next('active');
  permissions.set('camera', 'granted');
  CameraViews.show('view');
  await pass(1);
});
afterEach(() => domainState.next('inactive'));

const putModels = (...keys: AiwModelKey[]): HostedAssets =>
  new Map(
    keys.map((assetId) => {
      const localUri = `/documents/aiw/${assetId}`;
      files.put(localUri, { size: 2, content: btoa('{}') });
      return [assetId, { assetId, localUri, hostedUri: null, shouldBeCached: true }];
    }),
  );

/** Starts like a workout does. The diary has each upload, with its owner and its content. */
async function begin(...types: ExerciseTypeId[]) {
  change(actions.setExperience(createExperience(...types)), actions.setIsPitchValid(true));
  const preconditions = createExperiencePreconditions({ logger: AiwLogger });
  preconditions.registerAll();
  for (const precondition of Object.values(SetupPrecondition)) {
    if (precondition !== 'PRE_POSE_ORCHESTRATOR_ACTIVATED') preconditions.resolve(precondition);
  }

  const uploads: unknown[] = [];
  const noteUpload = async (...upload: unknown[]) => void uploads.push(upload);
  const client: IngestionClient = {
    resetPositioningActivityStartTime: () => DateTime.now(),
    createNewClipMetadataBuilder: (_exerciseId, name, angle) => {
      uploads.push([name, angle]);
      return DateTime.now();
    },
    runPositioningAlgoIngestion: (id, _orchestrator, clip) =>
      noteUpload('positioning', id !== '', clip),
    runExerciseAlgoIngestion: (id, _orchestrator, exerciseId, clip, isPartial) =>
      noteUpload(exerciseId, id !== '', clip, isPartial && 'partial'),
    runExerciseAdaptionIngestion: noteUpload,
    runVideoSequencerIngestion: noteUpload,
    runInteractivePWSIngestion: noteUpload,
  };

  const reports = createReports();
  const onError = vi.fn<(stage: string, code: string) => void>();
  const management = createAmeManagement({
    ...reports,
    fileSystem,
    preconditions,
    statumState: createStatumState({ logger: AiwLogger }),
    cameraManager: createAiwCameraManager(reports),
  });
  onTestFinished(() => management.dispose());
  const poseModels = putModels(AiwModelKey.POSE_MSRA);
  const sessionMetadata: SessionMetadata = {
    sessionId: 'session',
    workoutMode: 'Interactive',
    catalogId: 'catalog',
    workoutTitle: 'Legs',
    sessionStartTime: DateTime.now(),
  };
  await management.setup(client, sessionMetadata, poseModels, onError);
  const models = putModels(AiwModelKey.REPS_COUNT, AiwModelKey.FORM_SQUATS);
  await management.setupExerciseOrchestrator(new Map([...models, ...poseModels]));
  return { management, client, onError, uploads, ...reports.analyticsEventLogger };
}

const doExercise = (id: ExerciseTypeId) => actions.setExerciseStage(id, 'DO_EXERCISE');
const endExercise = (id: ExerciseTypeId) => actions.setExerciseStage(id, 'OUTRO');
const counts = () => getAiwState().eventsState.ame.workoutReps.map(({ count }) => count);
const states = () => {
  const { poseOrchestrator, exerciseOrchestrator } = getAiwState().experienceState.algoOrchState;
  return [poseOrchestrator, exerciseOrchestrator];
};

test('the person is looked for until they are positioned', async () => {
  const { uploads, logInteraction, status } = await begin('squat_front');
  expect(getAiwState().experienceState.waiPreconditions).toMatchObject({
    [SetupPrecondition.POSE_ORCHESTRATOR_ACTIVATED]: true,
    [WorkoutPrecondition.EXERCISE_ORCHESTRATOR_ACTIVATED]: true,
  });
  await pass(1);
  expect(algorithm.running()).toBeNull();

  change(actions.setExperienceStage('POSITIONING'));
  await pass(0.2);
  expect(getAiwState().eventsState.ame.isPersonInFrame).toBe(false);
  await pass(2);
  expect([getAiwState().eventsState.ame.isPersonInFrame, states()]).toEqual([
    true,
    ['ACTIVE', 'NOT_ACTIVE'],
  ]);
  expect(logInteraction.mock.calls.map((call) => call[3])).toEqual(['LEAVE_FRAME', 'GET_IN_FRAME']);

  change(actions.setExperienceStage('TRAINER_INTRO'));
  await pass(0.1);
  expect([states()[0], uploads]).toEqual(['NOT_ACTIVE', [['positioning', true, undefined]]]);
  expect(status.logOrchestratorStatus).toHaveBeenCalledWith('successRate', 'PersonDetection', 1);
  expect(algorithm.held().sessions).toBe(0);
});

test('repetitions and their mistakes count for their exercise, the last ones’ too', async () => {
  const { uploads } = await begin('squat_front', 'pushup');
  person.exerciseWith([0, 0, 0, 3, 3]);
  // The workout ends an exercise after enough repetitions, so before its last errors are reported.
  const stopFollowing = subscribe(() => {
    const isDone = counts().at(-1) === 2;
    const [exercise] = allExercisesOf(getAiwState().experienceState);
    if (isDone && exercise?.exerciseStage === 'DO_EXERCISE') change(endExercise('squat_front'));
  });
  onTestFinished(stopFollowing);
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(6);

  const { workoutReps } = getAiwState().eventsState.ame;
  const mistakes = { KneeInsideMidlineOfFoot: 3, FootNotFacingForward: 0 };
  expect(workoutReps).toMatchObject([
    { count: 1, formErrors: mistakes },
    { count: 2, formErrors: mistakes },
  ]);
  expect(getAiwState().experienceState.repetitionCounts).toEqual({ Squat: 2 });
  expect(uploads).toEqual([
    ['squat', 'front'],
    ['squat_front-id', true, undefined, false],
  ]);
  expect(getAiwState().debugState.metrics.orchestratorMetrics.successRate).toBe(1);
});

test('developers let the phone make up repetitions', async () => {
  await storage.debug.simulatedRepetitions.write(60);
  await begin('squat_front');
  person.stand('gone');
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(5);
  expect(counts().at(-1)).toBeGreaterThan(2);
});

test('an interrupt ends the counting, and it goes on afterwards', async () => {
  const { uploads } = await begin('squat_front');
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(2.5);
  person.stand('gone');
  await pass(1);
  expect([counts(), getAiwState().eventsState.ame.isPersonInFrame]).toEqual([[1], false]);

  change(actions.setInterrupt('PAUSE'));
  await pass(0.1);
  expect(uploads.at(-1)).toEqual(['squat_front-id', true, undefined, 'partial']);
  expect([algorithm.running(), getAiwState().eventsState.ame.isPersonInFrame]).toEqual([
    null,
    true,
  ]);

  person.obey();
  change(actions.clearInterrupt());
  await pass(2.5);
  expect(counts()).toEqual([1, 2]);
});

test.each(['start', 'stop'])('a %s that fails once keeps nobody from counting', async (call) => {
  const { onError } = await begin('squat_front', 'pushup');
  steps.refuse(`AiwAlgoOrchestration.${call}`, 1);
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(1);
  change(endExercise('squat_front'));
  await pass(1);
  change(actions.setExerciseStage('squat_front', 'DONE'), doExercise('pushup'));
  await pass(1);
  expect([algorithm.running()?.exercise, onError.mock.calls]).toEqual(['pushup', []]);
});

test('models that don’t start end the workout', async () => {
  const { onError } = await begin('squat_front');
  steps.refuse('AiwAlgoOrchestration.start');
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(10);
  expect(onError.mock.calls).toEqual([['WORKOUT', 'MODELS_SETUP']]);
});

test('models that the phone refuses are deleted, so that the next workout fetches them', async () => {
  const { management } = await begin('squat_front');
  const models = putModels(AiwModelKey.POSE_MSRA, AiwModelKey.REPS_COUNT);
  files.put(`/documents/aiw/${AiwModelKey.REPS_COUNT}`, { size: 1, content: btoa('{') });
  const refusal = { code: 'MODEL_DAMAGED' };
  await expect(management.setupExerciseOrchestrator(models)).rejects.toMatchObject(refusal);
  expect(files.paths()).toEqual([`/documents/aiw/${AiwModelKey.FORM_SQUATS}`]);
});

test('a stop that is never answered is given up, and the next exercise counts', async () => {
  await begin('squat_front', 'pushup');
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(1);
  const held = steps.stopBefore('AiwAlgoOrchestration.stop');
  change(actions.setExerciseStage('squat_front', 'DONE'), doExercise('pushup'));
  await held.reached;
  await pass(6);
  expect(algorithm.running()?.exercise).toBe('pushup');
});

test('a workout that ends leaves nothing running, and the next one’s state alone', async () => {
  const { management } = await begin('squat_front');
  change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
  await pass(1);
  management.onFlowExit();
  await management.dispose();
  change(actions.clearAllState());
  const next = getAiwState();
  await pass(5);
  expect([algorithm.running(), algorithm.held()]).toEqual([
    null,
    { orchestrations: 0, sessions: 0 },
  ]);
  expect(getAiwState()).toBe(next);
});

describe('who is filmed', () => {
  /** The person has agreed to the uploads. */
  function allow(...pools: string[]) {
    change(actions.setIsVideoIngestionEnabled(true));
    const hasAccessToFeature = async (pool: string) => pools.includes(pool);
    initializeFeatureGateHandler({ ...featureGateHandler, hasAccessToFeature });
  }

  const clips = () => files.paths(RECORDINGS);

  test('has said yes, and isn’t kept out', async () => {
    allow('Oroval');
    expect(await shouldRecordAndIngestVideoClips()).toBe(true);
    allow('Oroval', 'Corsa');
    expect(await shouldRecordAndIngestVideoClips()).toBe(false);
    allow();
    expect(await shouldRecordAndIngestVideoClips()).toBe(false);
    allow('Oroval');
    change(actions.setIsVideoIngestionEnabled(false));
    expect(await shouldRecordAndIngestVideoClips()).toBe(false);
  });

  test.each([
    ['T1', true],
    ['C', false],
  ])('can take it back, in the stores’ build with %s: %s', async (treatment, isFilmed) => {
    allow('Oroval');
    build.setType('store');
    experiments.setTreatment(AIW_COHORTIXS.EXPOSE_DEBUG_FEATURE_PAGE_COHORT_IX, treatment);
    expect(await shouldRecordAndIngestVideoClips()).toBe(isFilmed);
  });

  test('hasn’t taken it back since the set-up', async () => {
    allow('Oroval');
    const { uploads } = await begin('squat_front');
    change(actions.setIsVideoIngestionEnabled(false), actions.setExperienceStage('POSITIONING'));
    await pass(1);
    expect(clips()).toEqual([]);
    change(actions.setExperienceStage('TRAINER_INTRO'));
    await pass(1);
    expect(uploads).toEqual([['positioning', true, undefined]]);
  });

  test('has a clip of each exercise, but for what the camera fails at', async () => {
    allow('Oroval');
    const { uploads, onError } = await begin('squat_front', 'pushup', 'good_morning', 'sumo_squat');
    const clipOf = () => uploads.flat().at(-2);
    const doNext = async (before: ExerciseTypeId, next: ExerciseTypeId) => {
      change(actions.setExerciseStage(before, 'DONE'), doExercise(next));
      await pass(12);
    };
    change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
    await pass(2);
    steps.refuse('ZNCameraManager.startRecordVideo', 1);
    await doNext('squat_front', 'pushup');
    expect(clips()).toEqual([clipOf()]);
    expect(clipOf()).toMatch(/\/camera_recordings\/squat_\d+\.mp4$/);

    await doNext('pushup', 'good_morning');
    expect(clipOf()).toBeUndefined();
    steps.silence('ZNCameraManager.stopRecordVideo');
    await doNext('good_morning', 'sumo_squat');
    expect(clipOf()).toBeUndefined();
    expect([algorithm.running()?.exercise, onError.mock.calls]).toEqual(['sumo_squat', []]);
  });

  test('loses one clip when its upload breaks off, and the last when the workout does', async () => {
    allow('Oroval');
    const { management, client } = await begin('squat_front', 'pushup');
    change(actions.setExperienceStage('POSITIONING'));
    await pass(1);
    files.put(`${RECORDINGS}/other.mp4`, { size: 1 });
    client.runPositioningAlgoIngestion = () => Promise.reject(new Error('no room'));
    expect(clips()).toHaveLength(2);
    change(actions.setExperienceStage('TRAINER_INTRO'));
    await pass(1);
    expect(clips()).toEqual([`${RECORDINGS}/other.mp4`]);

    change(actions.setExperienceStage('WORKOUT'), doExercise('squat_front'));
    await pass(1);
    expect(clips()).toHaveLength(2);
    await management.dispose();
    expect(clips()).toHaveLength(1);
  });
});
