import { decode } from 'js-base64';
import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';
import { beforeEach, expect, test, vi } from 'vitest';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { aiwMetricsClient, fileSystem, type AnalyticsEventLogger } from '#camera-workouts/base';
import type { VideoSequencer } from '#camera-workouts/trainer';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedWorkoutIngestion, storedObjects } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { activateOrchestrator } from '../orchestration/Orchestrator';
import { createIngestionClient } from './IngestionClient';

const { authentication, files, log, metrics, network, steps } = simulatedPhone;
const MAYA = 'person-maya';
const CLIP = '/documents/aiw/camera_recordings/squat_1.mp4';
const MODEL = '/documents/aiw/model';

const sessionMetadata = {
  sessionId: uuid(),
  workoutMode: 'Interactive' as const,
  catalogId: 'catalog',
  workoutTitle: 'Legs',
  sessionStartTime: DateTime.fromISO('2025-06-13T10:00:00+02:00'),
};

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  files.put(MODEL, { size: 2, content: btoa('{}') });
  files.put(CLIP, { size: 5000, shows: 'exercise-2s.mp4' });
});

const uploads = () => simulatedWorkoutIngestion.uploadsOf(MAYA);
const uploaded = () => uploads().map(({ itemId }) => itemId);

function read(itemId: string): unknown {
  const { key = '' } = uploads().find((one) => one.itemId === itemId) ?? {};
  return JSON.parse(decode(storedObjects(key)[0]?.content ?? 'null'));
}

function createClient(sequencer: Partial<VideoSequencer> = {}) {
  const logStatusError = vi.fn<AnalyticsEventLogger['logStatusError']>();
  const client = createIngestionClient({
    logger: AiwLogger,
    metrics: { client: aiwMetricsClient },
    analyticsEventLogger: { logStatusError },
    sessionMetadata,
    signal: new AbortController().signal,
    fileSystem,
    videoSequencer: { pastTriggerEvents: [], pastSequencedVideos: [], ...sequencer },
    publishers: { pitchAngle: -81.23456 },
  });
  return { client, logStatusError };
}

/** Lets the models watch the person for a moment. */
async function watch(type: 'PersonDetection' | 'AIExerciseWithFormError') {
  const orchestrator = await activateOrchestrator({
    type,
    models: { poseUri: MODEL, repsUri: MODEL, formUris: '{}' },
    onResult: () => {},
    client: aiwMetricsClient,
  });
  await orchestrator.start({ exerciseName: 'squat', sessionId: 's', exerciseId: 'e' });
  return [await orchestrator.stop(), orchestrator] as const;
}

test('an exercise leaves its results, a record and its film, which then leaves the phone', async () => {
  const { client } = createClient();
  client.createNewClipMetadataBuilder('e1', 'squat', 'side');
  const [id, orchestrator] = await watch('AIExerciseWithFormError');
  await client.runExerciseAlgoIngestion(id, orchestrator, 'e1', CLIP, true);

  const results = ['autoPause', 'errorDetection', 'exerciseOrchestrator', 'poseExtractor'];
  expect(uploaded().toSorted()).toEqual(
    [...results, 'repCount', 'exerciseMetadata', 'exerciseVideo'].toSorted(),
  );
  expect(uploaded().slice(-2)).toEqual(['exerciseMetadata', 'exerciseVideo']);
  expect(new Set(uploads().map(({ exerciseId }) => exerciseId)).size).toBe(1);
  expect(read('repCount')).toMatchObject({ runId: 'e1' });
  expect(read('exerciseMetadata')).toMatchObject({
    app_session_id: sessionMetadata.sessionId,
    app_exercise_id: 'e1',
    exercise_type: ['squat'],
    session_time: '2025-06-13T08:00:00.000Z',
    video_resolution: [480, 640],
    video_props: { duration_ms: expect.any(Number), is_partial_video: true },
    camera: { role: 'side', phone_tilt: -81.23 },
  });
  expect(files.paths('/documents/aiw/camera_recordings')).toEqual([]);
  expect(metrics.values('IngestionExerciseVideoUploaded', 'UploadSize')).toEqual([5]);
});

test('who was looked for leaves the same under one name, without a film if none was made', async () => {
  const { client } = createClient();
  const start = client.resetPositioningActivityStartTime();
  await client.runPositioningAlgoIngestion(...(await watch('PersonDetection')));

  expect(
    uploads()
      .map(({ exerciseId, itemId }) => `${exerciseId} ${itemId}`)
      .toSorted(),
  ).toEqual([
    'positioning keypoints',
    'positioning positioningMetadata',
    'positioning positioningOrchestrator',
  ]);
  expect(read('positioningMetadata')).toMatchObject({
    recording_start_time: start.toUTC().toISO(),
    outcome: 'SUCCESS',
    video_resolution: null,
    video_frames_per_second: -1,
    video_props: null,
    camera: null,
    device: { system: 'android' },
  });
});

test('an exercise that was never uploaded lends its record to no other', async () => {
  const { client } = createClient();
  const [, orchestrator] = await watch('AIExerciseWithFormError');
  client.createNewClipMetadataBuilder('lost', 'squat', 'front');
  client.createNewClipMetadataBuilder('e2', 'pushup', 'side');
  client.createNewClipMetadataBuilder('e3', 'squat', 'front');
  // An empty id means that the models couldn't be stopped, and have no results.
  await client.runExerciseAlgoIngestion('', orchestrator, 'e2');
  expect(read('exerciseMetadata')).toMatchObject({ app_exercise_id: 'e2', camera: null });

  await client.runExerciseAlgoIngestion('', orchestrator, 'lost', CLIP);
  expect(uploaded()).toEqual(['exerciseMetadata']);
  expect(files.paths('/documents/aiw/camera_recordings')).toEqual([]);
  expect(metrics.values('IngestionNoClipMetadataBuilder', 'SuccessRate')).toEqual([0]);

  await client.runExerciseAlgoIngestion('', orchestrator, 'e3');
  expect(uploaded()).toHaveLength(2);
});

test('what fails is left out, told without its credentials, and its film is deleted', async () => {
  const { client, logStatusError } = createClient();
  simulatedWorkoutIngestion.refuseItems('repCount');
  steps.refuse('AiwCloudStorageV2.uploadLocalFile');
  client.createNewClipMetadataBuilder('e1', 'squat', 'side');
  const [id, orchestrator] = await watch('AIExerciseWithFormError');
  await client.runExerciseAlgoIngestion(id, orchestrator, 'e1', CLIP);

  expect(uploaded()).toHaveLength(5);
  expect(uploaded()).not.toContain('repCount');
  expect(files.paths('/documents/aiw/camera_recordings')).toEqual([]);
  expect(metrics.values('RepCountCredentialsObtained', 'SuccessRate')).toEqual([0]);
  expect(logStatusError.mock.calls.map((call) => call.slice(0, 3))).toEqual([
    ['IngestionUpload', 'IngestionUploadError', 'IngestionExerciseVideoUploaded'],
  ]);
  const token = await Authentication.getAccessToken();
  expect(JSON.stringify(log.lines())).not.toContain(token);
});

test('offline an upload waits without a try, until the network is back', async () => {
  const { client } = createClient();
  network.goOffline();
  vi.useFakeTimers();
  const upload = client.runVideoSequencerIngestion();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(log.messages().filter((line) => line.includes('trying again'))).toEqual([]);

  vi.useRealTimers();
  network.goOnline();
  await upload;
  expect(uploaded()).toEqual(['videoSequencing']);
});

test('an answer without credentials is not used', async () => {
  const { client } = createClient();
  simulatedCloud.service('workoutIngestion').answerNonsense(1);
  await client.runVideoSequencerIngestion();
  expect(uploaded()).toEqual([]);
  expect(metrics.values('InvalidCredentialsResponse', 'SuccessRate')).toEqual([0]);
});

test('nothing of a person goes to the storage of the next', async () => {
  const { client } = createClient();
  client.createNewClipMetadataBuilder('e1', 'squat', 'side');
  const [id, orchestrator] = await watch('AIExerciseWithFormError');
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await Authentication.setCurrentPersonId('person-theo');
  await client.runExerciseAlgoIngestion(id, orchestrator, 'e1', CLIP);

  expect(simulatedWorkoutIngestion.uploadsOf('person-theo')).toEqual([]);
  expect(uploaded()).toEqual([]);
  expect(files.paths('/documents/aiw/camera_recordings')).toEqual([]);
});

test.each([
  ['the next person', () => Authentication.setCurrentPersonId('person-theo'), 7],
  ['another account', async () => void authentication.signIn('new'), 0],
])(
  'what waits as %s takes over goes to its owner’s storage, or nowhere',
  async (_, change, count) => {
    const { client } = createClient();
    client.createNewClipMetadataBuilder('e1', 'squat', 'side');
    const [id, orchestrator] = await watch('AIExerciseWithFormError');
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    network.goOffline();
    const upload = client.runExerciseAlgoIngestion(id, orchestrator, 'e1', CLIP);
    await change();
    network.goOnline();
    await upload;

    expect(uploaded()).toHaveLength(count);
    expect(storedObjects()).toHaveLength(count);
  },
);

test('the trainer’s clips, adaptions and results have records of their own', async () => {
  const catalogVideo = { descriptiveName: 'Rest A', videoMediaId: 'rest', videoM3UMediaId: null };
  const { client } = createClient({
    pastTriggerEvents: [{ eventType: 'rep_count', eventAtMs: 12.5, eventInfo: '1/5' }],
    pastSequencedVideos: [
      // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- Of the clip no more is sent.
      { catalogVideo, insertedAtMs: 13, triggerInfo: 'rest', startedPlayingAtMs: -1 } as never,
    ],
  });
  await client.runVideoSequencerIngestion();
  await client.runExerciseAdaptionIngestion({
    app_exercise_id: 'e1',
    exercise_name: 'squat_front',
    adaption_algo_decision: 'progress',
    adaption_based_on_app_conditions: 'progress',
    adaption_logic_rules_map: {},
  });
  const unavailable = { status: 'Gated' as const, genericGatedFeature: { reason: 'NotSupported' } };
  const movements: WorkoutsAIMovementsV2 = {
    rounds: [
      {
        roundIndex: 0,
        exercises: [{ exercise: 'Squat', totalReps: 5, completedReps: 4, errors: unavailable }],
      },
    ],
    overview: unavailable,
    highlight: {
      status: 'Available',
      workoutsAIMovementsHighlight: { exercise: 'Squat', message: 'Well done' },
    },
    focusArea: unavailable,
    perfectRepsPercentage: 80,
  };
  await client.runInteractivePWSIngestion(movements);

  expect(uploads().map(({ exerciseId }) => exerciseId !== undefined)).toEqual([false, true, true]);
  expect(read('videoSequencing')).toMatchObject({
    triggerEvents: [{ eventAt: 12.5, type: 'rep_count', info: '1/5' }],
    sequencedVideos: [{ insertedAt: 13, startedPlayingAt: -1, videoActualName: 'Rest A' }],
  });
  expect(read('exerciseAdaption')).toMatchObject({
    app_session_id: sessionMetadata.sessionId,
    adaption_algo_decision: 'progress',
  });
  expect(read('interactivePws')).toMatchObject({
    rounds: [{ round_index: 0, exercises: [{ total_reps: 5, completed_reps: 4 }] }],
    overview: null,
    highlight: { message: 'Well done' },
    focus_area: null,
    perfect_reps: 80,
  });
});
