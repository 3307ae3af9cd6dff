/*
 * Drives the session manager and the storage helpers against a simulated phone and a simulated
 * service, and judges them by three things: the requests that were sent, the sessions and objects
 * that the service then holds, and what is left in the store. Faults are set on the service or the
 * network before the call that should meet them. A call that needs repeating is started without
 * awaiting it, because the test itself has to move the phone's clock before the call can settle.
 * Every test begins with a restarted store and no toasts.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { getState } from '#core/store';
import { ExerciseGroupType, MeasurmentType, type ExerciseGroup } from '#movement/for-workouts';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { describeStorageError, ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedCloud, simulatedMovement, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { storeDebugSettings } from '../../base/debugFlags';
import { MAYA, startMovementStore, THEO } from '../../movement.fixtures';
import {
  chunksMergeRequestWithRetry,
  fetchCloudStorageCredentials,
  openStorage,
} from '../cloud-storage';
import { braskSessionManager, uploadExerciseMetadata } from './index';

const { log, network } = simulatedPhone;
const movement = simulatedCloud.service('movement');

const exercise = (title: string) => ({
  title,
  type: 'Squat',
  subtype: 'Front',
  measurement: {
    type: MeasurmentType.TIME_BASED,
    typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 9000 },
  },
  captureVideo: {},
  instructionVideos: [],
});

const group: ExerciseGroup = {
  exerciseGroupId: '3',
  title: 'Assessment',
  type: ExerciseGroupType.EVALUATION,
  exerciseIds: ['a', 'b'],
  exercises: [exercise('Overhead reach'), exercise('Squat')],
};

const start = async () => {
  const options = { skipsInstructions: true, cseCmkId: 'client-key' };
  return (await braskSessionManager.startEvaluationSession(group, options)).sessionId;
};
/**
 * The default stays MAYA even when a test has made THEO the current person, so the sessions are
 * looked up under whoever was filmed.
 */
const sessionsAtService = (personId = MAYA) => simulatedMovement.sessionsOf(personId);
/**
 * Matches the end of the URL, so '/sessions' finds the requests that create a session but not
 * those to a path below one, such as '/exercises/0/end'.
 */
const requestsTo = (end: string) => movement.requests().filter(({ url }) => url.endsWith(end));
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);

/** Waits for a condition. Requests take real time, and the waits between them the phone's. */
const see = (look: () => unknown, expected: unknown) =>
  vi.waitFor(async () => {
    // Each look moves the clock by half a second, so the waits between tries run out after a few
    // looks while real requests get time to finish.
    await vi.advanceTimersByTimeAsync(500);
    expect(look()).toEqual(expected);
  });

beforeEach(async () => {
  await startMovementStore();
  // Tests compare the exact list of toasts, so one left by an earlier test would break them.
  while (toasts().length > 0) toastApi.pop();
  // Only these two are faked. Date and the other timers go on in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});

test('an assessment goes from its start to its end, and all its requests belong together', async () => {
  const sessionId = await start();
  const startBody: unknown = JSON.parse(requestsTo('/sessions')[0]?.body ?? '');
  expect(startBody).toMatchObject({ type: 'EVALUATION', cseCmkId: 'client-key', optInForML: true });
  expect(getState().braskDomain).toMatchObject({
    movementSessionData: { sessionId },
    exercisesToDo: [{ exerciseData: group.exercises[0] }, { exerciseData: group.exercises[1] }],
  });

  const { id, uploadedVideoPath } = await braskSessionManager.startEvaluationExercise(sessionId, 1);
  expect(uploadedVideoPath.key).toContain(`${sessionId}/${id}/`);
  const capturedData = { path: '', durationSeconds: 9000, orientation: 'portrait' } as const;
  const capturedMetadata = { startRecordingTimestamp: 1, endRecordingTimestamp: 9001 };
  braskSessionManager.commitExercise(1, { capturedData, capturedMetadata });
  // Index 1 is the second exercise, so the first entry must come out of the commit without a film.
  expect(getState().braskDomain?.exercisesToDo).toEqual([
    { exerciseData: group.exercises[0] },
    { exerciseData: group.exercises[1], capturedData, capturedMetadata },
  ]);

  await braskSessionManager.endEvaluationExercise(sessionId, 1);
  // Asked before the session ends: it's still in progress although its only take is completed.
  const state = await braskSessionManager.getSessionStatus(sessionId);
  expect(state).toMatchObject({
    sessionStatus: 'InProgress',
    algoExecutionStatus: [{ status: 'Completed' }],
  });
  await braskSessionManager.endEvaluationSession(sessionId);

  expect(sessionsAtService()).toMatchObject([{ endedBy: 'end', takes: [{ timesEnded: 1 }] }]);
  expect(getState().braskDomain?.movementSessionData).toBeNull();
  const traceIds = movement.requests().map(({ headers }) => headers['x-qelt-trace-id']);
  // The first request has no trace id, so it's left out of the comparison. A set of size 1 would
  // also result if all the others lacked one, which is why the second request's id is matched as
  // well.
  expect(traceIds[0]).toBeUndefined();
  expect(new Set(traceIds.slice(1)).size).toBe(1);
  expect(traceIds[1]).toMatch(/^trace-/);
});

test('what is tried again, as no answer came, happens once', async () => {
  movement.loseAnswer(1);
  const starting = start();
  await see(() => requestsTo('/sessions').length, 2);
  const sessionId = await starting;

  await braskSessionManager.startEvaluationExercise(sessionId, 0);
  // Three lost answers use up all the tries of one call, so the caller gets a rejection. The
  // further call below is then a fourth request for the same end, and the service must still count
  // one.
  movement.loseAnswer(3);
  const ending = braskSessionManager.endEvaluationExercise(sessionId, 0).catch(() => 'lost');
  await see(() => requestsTo('/exercises/0/end').length, 3);
  expect(await ending).toBe('lost');
  await braskSessionManager.endEvaluationExercise(sessionId, 0);

  // An array must match in length too, so a second session made by the repeated start would fail
  // here.
  expect(sessionsAtService()).toMatchObject([{ takes: [{ timesEnded: 1 }] }]);
});

test('a start that is still repeated never comes behind that of the next take', async () => {
  const sessionId = await start();
  movement.refuse(503, 1);
  let outcome: unknown;
  const first = braskSessionManager.startEvaluationExercise(sessionId, 0);
  // Both outcomes are handled at once, so a rejection is never left unhandled while the second
  // take starts.
  first.then(
    () => (outcome = 'started'),
    () => (outcome = 'given up'),
  );
  // Without see, whose steps of 500 ms could let the refused start be repeated before the next
  // take begins.
  await vi.waitFor(() => expect(requestsTo('/exercises/0/start')).toHaveLength(1));
  const { id } = await braskSessionManager.startEvaluationExercise(sessionId, 0);

  await see(() => outcome, 'given up');
  // Both starts were for exercise 0. Only the take of the second may exist, so the first must have
  // given up without reaching the service again.
  expect(sessionsAtService()[0]?.takes.map((take) => take.id)).toEqual([id]);
});

test('a person who leaves is let go at once, and the service hears of it when it can', async () => {
  const sessionId = await start();
  network.goOffline();
  // Both calls are awaited while offline, so they must resolve without an answer from the service.
  await braskSessionManager.evaluationSessionFail(sessionId, 'failed_start_exercise');
  await braskSessionManager.cancelEvaluationSession(sessionId);
  expect(getState().braskDomain).toMatchObject({ movementSessionData: null, exercisesToDo: [] });
  await vi.advanceTimersByTimeAsync(60_000);
  // After a minute offline the service still has the session open, as nothing could reach it.
  expect(sessionsAtService().map(({ endedBy }) => endedBy)).toEqual([undefined]);

  // Set before the network returns, so that the first report to arrive loses its answer. That
  // makes two requests to '/fail', the lost one and its repeat.
  movement.loseAnswer(1);
  network.goOnline();
  await see(
    () => sessionsAtService().map(({ failureReason }) => failureReason),
    ['failed_start_exercise'],
  );
  await see(() => requestsTo('/fail').length, 2);
  expect(toasts()).toEqual([]);
});

test('a session is cancelled by whoever was filmed, also when another person is current', async () => {
  const sessionId = await start();
  await Authentication.setCurrentPersonId(THEO);
  await braskSessionManager.cancelEvaluationSession(sessionId);
  await see(() => sessionsAtService().map(({ endedBy }) => endedBy), ['cancel']);
});

test.each([
  ['the person has changed', () => Authentication.setCurrentPersonId(THEO)],
  ['another session was started', () => braskSessionManager.startCorrectiveSession(group)],
])(
  'a session that starts after %s is cancelled, and the store never holds it',
  async (_, change) => {
    movement.delay(1000);
    const starting = start().catch((error: unknown) => String(error));
    // The change must come while the start is on its way, so the test waits until the request is
    // out and its answer is held back.
    await see(() => requestsTo('/sessions').length, 1);
    movement.recover();
    await change();
    // Taken after the change, as the reference: the late answer must leave the store just as it is
    // here.
    const stored = getState().braskDomain?.movementSessionData;

    // The second case starts a further session, so the one in question is found by its type.
    await see(
      () => sessionsAtService().find(({ type }) => type === 'EVALUATION')?.endedBy,
      'cancel',
    );
    expect(await starting).toContain('too late');
    expect(getState().braskDomain?.movementSessionData).toEqual(stored);
  },
);

test('a session that the service has closed is told to the person, and an ill service to the caller', async () => {
  const sessionId = await start();
  await braskSessionManager.startEvaluationExercise(sessionId, 0);
  // Three refusals cover all the tries, so the error reaches the caller. The single 409 below must
  // resolve instead, and the one toast at the end shows that the 500s raised none.
  movement.refuse(500, 3);
  const ending = braskSessionManager.endEvaluationExercise(sessionId, 0).catch((error) => error);
  await see(() => requestsTo('/exercises/0/end').length, 3);
  expect(await ending).toMatchObject({ statusCode: 500 });
  movement.refuse(409, 1);
  await braskSessionManager.endEvaluationExercise(sessionId, 0);
  expect(toasts()).toEqual(['failed_updating_with_session_data']);
});

test('pose files wait for the network, and nothing is written for a session that was cancelled', async () => {
  const settings = await fetchCloudStorageCredentials();
  const { prefix } = settings.temporary;
  const stored = () => storedObjects(prefix).map(({ key }) => key.slice(prefix.length));
  const upload = (id: string) =>
    braskSessionManager.uploadPoseData(id, [], {}, openStorage(settings, id));
  const first = await start();
  network.goOffline();
  const uploads = [upload(first)];
  // Five minutes is far more than ten waits of 5 seconds, 50 seconds in all, so an upload that
  // spent its attempts offline would have given up by now.
  await vi.advanceTimersByTimeAsync(300_000);
  network.goOnline();
  const files = ['keypoints', 'positioning'].map((name) => `${first}/positioning/${name}.json`);
  await see(stored, files);

  const second = await start();
  network.goOffline();
  uploads.push(upload(second));
  // Cancelled while its upload still waits for the network. That upload must settle too, or
  // Promise.all would hang, and the stored files must remain those of the first session.
  await braskSessionManager.cancelEvaluationSession(second);
  network.goOnline();
  await Promise.all(uploads);
  expect(stored()).toEqual(files);
});

test('a file whose upload fails is sent again, with credentials that still open the storage', async () => {
  const settings = await fetchCloudStorageCredentials();
  const expired = { ...settings, credentials: { ...settings.credentials, sessionToken: 'old' } };
  const place = {
    bucket: settings.temporary.bucket,
    key: `${settings.temporary.prefix}s/e/clip.json`,
  };
  const { signal } = new AbortController();
  const uploading = uploadExerciseMetadata(openStorage(expired, 's'), { a: 1 }, place, signal);
  await see(() => storedObjects(place.key).map(({ timesWritten }) => timesWritten), [1]);
  // The upload never rejects, so awaiting it proves no success. The object found above does.
  await uploading;
});

test('the storage opens with what the service, the remote document and a developer say', async () => {
  const { temporary } = await fetchCloudStorageCredentials();
  expect(temporary).toMatchObject({ disableCSE: 'false', cseCmkId: 'simulated-client-key' });

  await storeDebugSettings({ flags: ['DISABLE_CSE'] });
  simulatedPhone.remoteConfiguration.setDocument('RivuzeBrask-1.0', {});
  const { temporary: debugged } = await fetchCloudStorageCredentials();
  // Reset before the expectations, so that a failing one doesn't leave the flag set for later
  // tests.
  await storeDebugSettings({ flags: [] });
  expect(debugged).toMatchObject({
    disableCSE: 'true',
    cseCmkId: '',
    isTransferUtilEnabled: 'false',
  });
});

// Status, number of refusals, expected error, requests sent. A 404 is final after one request,
// nine 503s outlast the four that are sent, and after a single 503 the second request gets the
// service's ordinary refusal.
test.each([
  [404, 1, 'Bad Request', 1],
  [503, 9, 'Service Fault', 4],
  [503, 1, 'Bad Request', 2],
])(
  'chunks that are answered %i %i times are joined or given up',
  async (status, times, error, sent) => {
    movement.refuse(status, times);
    // Nothing was uploaded, so even a healthy service has no chunks.
    const merging = chunksMergeRequestWithRetry('maya/person-maya/none', 'maya/person-maya/whole');
    const outcome = merging.catch(String);
    await see(() => requestsTo('/merge-chunks/v1').length, sent);
    expect(await outcome).toContain(error);
  },
);

test('what a fault has held up is not asked again for somebody else', async () => {
  movement.refuse(503, 1);
  const merging = chunksMergeRequestWithRetry('maya/person-maya/none', 'maya/person-maya/whole');
  const outcome = merging.catch((error: unknown) => error);
  // The log line shows that the first try has failed, so the person leaves during the wait before
  // the next one. The minute that follows would be long enough for a repeat.
  await see(() => JSON.stringify(log.lines()).includes('chunksMergerRequest, status: 503'), true);
  await Authentication.clearCurrentPersonId();
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  expect(await outcome).toBeInstanceOf(PersonChangedError);
  expect(requestsTo('/merge-chunks/v1')).toHaveLength(1);
});

test('no log tells what opens the storage', async () => {
  const settings = await fetchCloudStorageCredentials();
  const sessionId = await start();
  await braskSessionManager.uploadPoseData(sessionId, [], {}, openStorage(settings, sessionId));
  const { secretAccessKey, sessionToken } = settings.credentials;
  // Encoding changes characters such as + and /, so the token has to be masked in that form as
  // well as in its plain one.
  const error = new Error(`PUT failed: ${secretAccessKey} ${encodeURIComponent(sessionToken)}`);
  expect(describeStorageError(error, settings.credentials)).toBe('Error: PUT failed: *** ***');
  const lines = JSON.stringify(log.lines());
  expect([secretAccessKey, sessionToken].filter((secret) => lines.includes(secret))).toEqual([]);
});
