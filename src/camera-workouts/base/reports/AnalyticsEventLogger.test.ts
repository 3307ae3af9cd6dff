/*
 * Drives the analytics logger through whole sequences of calls and compares the events that reach
 * the simulated phone. The tests look at the ids that link workflows, the order in which open ones
 * are closed, the values that are converted or left out, and the developers' file. Events are sent
 * without waiting, so the tests poll until the expected number has arrived.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';

import { fileSystem, pathFrom } from '../files/FileSystem';
import { analyticsDebugRecording } from './analyticsDebugRecorder';
import { createAnalyticsEventLogger } from './AnalyticsEventLogger';
import { createReporterServices } from './reports.fixtures';

const { analytics, build, log } = simulatedPhone;

// The logger reads the profile from the store, so the store must be set up before a logger is
// used.
beforeEach(() => {
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
});

/**
 * Each logger has its own open workflows, so none are left over from another test.
 */
const createLogger = () => createAnalyticsEventLogger(createReporterServices());

/** Waits until all events of that name have arrived, and returns them. */
async function awaitEvents(name: string, count: number) {
  // The exact length matters: an event too many fails as well as one too few.
  await expect.poll(() => analytics.events(name)).toHaveLength(count);
  return analytics.events(name);
}

test('each workflow names the one that it is a part of, and a second start ends the first', async () => {
  const { logWorkflow, logExperienceWorkflow } = createLogger();
  logWorkflow('EXPERIENCE', 'session', 'START', 'catalog', 'Title');
  logExperienceWorkflow('WARMUP', 'START');
  logExperienceWorkflow('WARMUP', 'START');
  logExperienceWorkflow('WARMUP', 'END');
  logExperienceWorkflow('WARMUP', 'END');
  // These two stages log no workflow here.
  logExperienceWorkflow('WORKOUT', 'START');
  logExperienceWorkflow('TRAINER_OUTRO', 'START');

  // One event comes from the experience and five from the warm-up, since its second start sends an
  // error first and then the new start.
  const [experience, ...warmups] = (await awaitEvents('WORKFLOW', 6)).map(
    ({ attributes }) => attributes,
  );
  expect(experience).toMatchObject({
    workflowName: 'EXPERIENCE',
    contentId: 'catalog',
    workflowIdType: 'Title',
    aiwSessionId: 'session',
    domainName: 'WorkoutsAI',
  });
  // Nothing is open above the experience, so its parent's id is a random one.
  expect(experience?.relatedWorkflowId).toMatch(/^UNKNOWN_/);

  const id = experience?.workflowInstanceId;
  expect(warmups.map(({ relatedWorkflowId }) => relatedWorkflowId)).toEqual([id, id, id, id, id]);
  expect(warmups.map(({ action }) => action)).toEqual(['START', 'ERROR', 'START', 'END', 'END']);
  // The error still has the first start's id, and the first end has the second's. By the last end
  // nothing is open, so its id is unknown.
  const [first, failed, second, ended, unknown] = warmups.map((one) => one.workflowInstanceId);
  expect([failed, ended]).toEqual([first, second]);
  expect(second).not.toBe(first);
  expect(unknown).toMatch(/^UNKNOWN_/);
  // `WORKOUT` is known to have no workflow and gives no warning, unlike `TRAINER_OUTRO`, which has
  // no entry.
  expect(log.messages({ level: 'warn' })).toEqual([
    'Workflow of type WARMUP exists - ending it with error!',
    'Experience stage TRAINER_OUTRO doesnt have bi workflow',
  ]);
});

test('what is open is cancelled from the inside, and a fatal error ends the experience', async () => {
  const { logWorkflow, logWorkflowsCancel, logFatalError } = createLogger();
  logWorkflow('EXPERIENCE', 'page', 'START');
  logWorkflow('WORKOUT', 'page', 'START');
  logWorkflow('DO_ROUND', 'page', 'START');
  logWorkflow('EXERCISE', 'page', 'START');
  // `false` spares the experience, so that the fatal error below can still end it under its own
  // id.
  logWorkflowsCancel('page', false);
  logFatalError('page', 'MODELS_FETCH', 'catalog');
  // Nothing is open any more, so this sends nothing: four starts, three cancels and one error make
  // the eight events.
  logWorkflowsCancel('page', true);

  const events = await awaitEvents('WORKFLOW', 8);
  const ended = events.slice(4).map(({ attributes }) => attributes);
  expect(ended.map(({ action, workflowName }) => `${action} ${workflowName}`)).toEqual([
    'CANCEL EXERCISE',
    'CANCEL DO_ROUND',
    'CANCEL WORKOUT',
    'ERROR EXPERIENCE',
  ]);
  // Holds only because the round is still open when its exercise is cancelled. In the opposite
  // order, this id would be unknown.
  expect(ended[0]?.relatedWorkflowId).toBe(ended[1]?.workflowInstanceId);
  expect(ended[3]).toMatchObject({ reasonCode: 'MODELS_FETCH', contentId: 'catalog' });
});

test('interactions, clips, errors and statuses say what the reports need', async () => {
  const { logInteraction, logMediaPlayback, logMediaPlaybackError, logStatusError, status } =
    createLogger();
  logInteraction('page', 'name', 'BUTTON', 'TAP', '');
  logMediaPlayback('page', 'PLAY', 0.2504, 'asset', 'content', 'VIDEO');
  // Code 1 is sent as text, together with the name that belongs to it.
  logMediaPlaybackError('', 'asset', 'asset', 'SOUND', 1);
  logStatusError('IngestionUpload', 'IngestionUploadError', 'file', 'offline', 12);
  status.logFtueStatus();

  const [interaction] = await awaitEvents('INTERACTION', 1);
  expect(interaction?.attributes).toMatchObject({ objectName: 'name', action: 'TAP' });
  expect(interaction?.attributes).not.toHaveProperty('objectValue');
  const [played, failed] = await awaitEvents('MEDIA_PLAYBACK', 2);
  expect(played?.attributes).toMatchObject({ position: '250', contentVersionId: '1' });
  expect(failed?.attributes).toMatchObject({ reasonCode: '1', reasonMessage: 'LOAD_STREAM_ERR' });
  // No workflow is logged in this test, so no battery status gets between these two.
  const [upload, ftue] = await awaitEvents('STATUS', 2);
  expect(upload).toMatchObject({
    attributes: { category: 'file', subCategory: 'offline', duration: '12' },
    metrics: { counter: 1, timer: -1 },
  });
  // The counter is 1 because the fresh store describes a first-time user.
  expect(ftue).toMatchObject({ attributes: { itemName: 'FtueStatus' }, metrics: { counter: 1 } });
  expect(ftue?.metrics).not.toHaveProperty('timer');
});

test('a developer finds the events of a workout in a file, and nobody else does', async () => {
  analyticsDebugRecording.isOn = true;
  // The switch belongs to the module, so it must be reset even if the test fails.
  onTestFinished(() => {
    analyticsDebugRecording.isOn = false;
  });
  const path = pathFrom(await fileSystem.getDomainCachesDir(), 'debug/bi_events.json');

  build.setType('store');
  await createLogger().writeEventsToJson();
  expect(await fileSystem.exists(path)).toBe(false);

  // A new logger is needed, because the recorder is chosen when a logger is created.
  build.setType('debug');
  const { logInteraction, writeEventsToJson } = createLogger();
  // Coming back from the background adds a session event after the two interactions, hence three
  // entries in the file.
  for (const state of ['background', 'active']) {
    logInteraction('AppState', 'AppState', 'AppState', state);
  }
  await writeEventsToJson();
  expect(await fileSystem.fetchLocalJsonFile(path)).toMatchObject([
    { name: 'INTERACTION' },
    { name: 'INTERACTION' },
    { name: '_session.start' },
  ]);
});
