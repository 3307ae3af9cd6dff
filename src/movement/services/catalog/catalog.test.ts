/*
 * Runs the catalog's code against a simulated cloud and phone, from loading an exercise group to
 * storing its films and describing a clip. The film tests share module state, namely the map of
 * stored paths and the running load, so each test starts with a fresh store and no videos. Several
 * tests halt a download at a chosen step to fix the order in which a load, a lookup and a deletion
 * meet.
 */
import { beforeEach, expect, test } from 'vitest';

import { buildSettings } from '#platform/utilities';
import { simulatedCloud, simulatedExerciseCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { startMovementStore } from '../../movement.fixtures';
import {
  braskVideoManager,
  clearVideos,
  convertAssetsToBraskVideos,
  createMetadataJson,
  createUserPoseMetadataJson,
  DEFAULT_EXERCISE_GROUP,
  fetchVideosByAssetIds,
  getAllCorrectivesForDebugging,
  getCorrectiveExercises,
  getItemById,
  isMockCamera,
  loadExerciseGroup,
  storeMockCameraTreatment,
} from './index';

const { build, experiments, files, platform, steps } = simulatedPhone;
const mediaHost = simulatedCloud.service('mediaHost');

const load = (withInstructions = false) =>
  loadExerciseGroup(DEFAULT_EXERCISE_GROUP, withInstructions);
/**
 * Keeps the file names, so that a check needn't know the directory.
 */
const namesOf = (paths: readonly string[]) => paths.map((path) => path.split('/').at(-1));

beforeEach(async () => {
  await startMovementStore();
  await clearVideos();
});

test('an assessment has its exercises in order, with the addresses of their films', async () => {
  // The media service won't know this film. The exercise must stay in its place, with an undefined
  // address.
  simulatedExerciseCatalog.setFilmTrouble('Squat', 'unknown');
  const group = await load(true);

  expect(group.exerciseGroupId).toBe('3');
  expect(group.exercises.map(({ title, captureVideo }) => [title, captureVideo.videoUrl])).toEqual([
    ['Overhead reach', expect.stringContaining('overhead-reach-12s.mp4')],
    ['Single leg stand', expect.stringContaining('single-leg-stand-12s.mp4')],
    ['Squat', undefined],
    ['Forward bend', expect.stringContaining('forward-bend-12s.mp4')],
  ]);
  expect(group.exercises[0]).toMatchObject({
    captureVideo: { lastFrameImageUrl: expect.stringContaining('overhead-reach-end') },
    instructionVideos: [{ videoUrl: expect.stringContaining('introduction') }],
  });
  // Without the flag the instruction videos are an empty list, not a missing one.
  expect((await load()).exercises[0]?.instructionVideos).toEqual([]);
});

test.each(['exerciseCatalog', 'mediaMetadata'] as const)(
  'without its %s an assessment has no exercises, and the caller learns why',
  async (service) => {
    // Either service may fail, as the group's request and the lookup of its films run in the same
    // `try`. The status must survive the change of the error's type.
    simulatedCloud.service(service).refuse(403);
    await expect(load()).rejects.toMatchObject({
      name: 'SessionManagerException',
      message: expect.stringContaining('Failed to fetch exercise group with id 3'),
      statusCode: 403,
    });
  },
);

test('items are exercises or groups, and correctives come in the order of their set', async () => {
  const welcome = buildSettings.get('exerciseCatalogWelcomeItemId');
  const education = '3f0dd53a-4875-4c56-94eb-df78439dd85b';
  const items = await getItemById([welcome, education, 'unknown'], 'WelcomeVideo');
  // Three ids give two groups: the unknown one is dropped, and the welcome item is a single
  // exercise wrapped as a group of one.
  expect(items.map(({ exercises }) => exercises.length)).toEqual([1, 3]);

  const [set = []] = await getAllCorrectivesForDebugging(true);
  // Asking in reverse shows that the answer follows the ids and not the catalog's own order.
  const setIds = set.flatMap(({ catalogId }) => catalogId ?? []).toReversed();
  expect(await getCorrectiveExercises(setIds, true)).toMatchObject(set.toReversed());
});

test('films become videos for a card, without those that the service does not know', async () => {
  const { exercises } = await load();
  const [first = '', second = ''] = exercises.flatMap(({ captureVideo }) => captureVideo.id ?? []);
  // The ids are out of the assessment's order, with an unknown one between them, to show that the
  // videos keep the order of the ids and close the gap.
  const ids = [second, 'unknown', first];
  const videos = convertAssetsToBraskVideos(ids, await fetchVideosByAssetIds(ids), 'How you move');
  expect(videos).toMatchObject([
    { assetId: second, title: 'How you move', thumbnailUrl: expect.stringContaining('single-leg') },
    { assetId: first, thumbnailUrl: expect.stringContaining('overhead-reach') },
  ]);
});

test('guide videos play from the phone once they are there, and are fetched once', async () => {
  const { exercises } = await load(true);
  await braskVideoManager.loadExercises(exercises, true);
  // Four exercises with a film and a last picture each make eight files. The group does have
  // instruction videos here, but `true` tells the load to skip them.
  expect(files.paths()).toHaveLength(8);
  expect(files.paths().join()).not.toContain('introduction');

  // The second load finds every file on the phone by its size, so the number of requests must not
  // rise.
  const sent = mediaHost.requests().length;
  await braskVideoManager.loadExercises(exercises, true);
  expect(mediaHost.requests()).toHaveLength(sent);
  const { videoUrl = '' } = exercises[0]?.captureVideo ?? {};
  const path = braskVideoManager.getUri(videoUrl);
  expect(files.paths()).toContain(path);

  await clearVideos();
  expect(files.paths()).toEqual([]);
  // Once the map is empty, `getUri` falls back to the address itself.
  expect(braskVideoManager.getUri(videoUrl)).toBe(videoUrl);
});

test.each([
  ['the phone is full', () => files.setFreeSpace(0)],
  ['a film is gone', () => simulatedExerciseCatalog.setFilmTrouble('Overhead reach', 'missing')],
  ['a film has another form', () => {}],
])('what could not be fetched, as %s, is not taken for stored', async (reason, cause) => {
  // The trouble must be there before anything is loaded. The third case has no cause, because its
  // address is changed further down.
  cause();
  const { exercises } = await load();
  const [first] = exercises;
  if (!first) throw new Error('There are no exercises.');
  const { videoUrl = '' } = first.captureVideo;
  // A ".webm" name is refused before any download starts.
  const url = reason.endsWith('form') ? videoUrl.replace('.mp4', '.webm') : videoUrl;
  const captureVideo = { ...first.captureVideo, videoUrl: url };

  // The load resolves even though it fails, so the failure shows just in the missing path and
  // file.
  await braskVideoManager.loadExercises([{ ...first, captureVideo }], true);
  expect(braskVideoManager.getUriWithoutAbort(url)).toBeNull();
  expect(files.paths()).toEqual([]);
});

test('whoever needs a film that is not there ends the load, and the next one begins anew', async () => {
  const { exercises } = await load();
  const last = exercises.at(-1)?.captureVideo.videoUrl ?? '';
  // Holds the load at the second exercise, when the first one's files are stored and the last film
  // is still far off.
  const stop = steps.stopBefore('media.simulated.test/clips/single-leg-stand-12s.mp4');
  const loading = braskVideoManager.loadExercises(exercises, true);
  await stop.reached;
  // This lookup must come before `getUri`, which ends the load when it finds nothing.
  expect(braskVideoManager.getUriWithoutAbort(last)).toBeNull();
  expect(braskVideoManager.getUri(last)).toBe(last);
  // The download is still held here, so the load can finish only because `getUri` has aborted it.
  await loading;
  stop.goOn();
  expect(namesOf(files.paths())).toContain('overhead-reach-12s.mp4');

  // A new load has its own abort signal, so the earlier abort doesn't touch it. Files that are
  // already stored are not downloaded again.
  await braskVideoManager.loadExercises(exercises, true);
  expect(files.paths()).toContain(braskVideoManager.getUri(last));
});

test('what is deleted while films are loaded stays deleted', async () => {
  const { exercises } = await load();
  const stop = steps.stopAfter('media.simulated.test/clips/overhead-reach-12s.mp4');
  // Not awaited, since the load is about to be held in the middle.
  void braskVideoManager.loadExercises(exercises, true);
  await stop.reached;
  // The deletion is requested while the load is still held. It aborts the load and then waits for
  // its turn in the queue, so it has to be awaited after `goOn`.
  const clearing = clearVideos();
  stop.goOn();
  await clearing;
  // Gives leftovers of the aborted load a turn, so that a file written late would be seen.
  await new Promise((resolve) => setTimeout(resolve));
  expect(files.paths()).toEqual([]);
});

test('the metadata tell how somebody was filmed, and on what', async () => {
  // Treatment "C" must not be listed among the `cohortixs`; "T1" further down must be.
  experiments.setTreatment('BRASK_RIVUZE_309195', 'C');
  const group = await load();
  // The first exercise is filmed from the front and the fourth from the side, which gives the
  // camera roles "0" and "270".
  const [front, , , side] = group.exercises;
  if (!front || !side) throw new Error('There are no exercises.');
  const clip = {
    group,
    sessionId: 'session',
    startTime: '2025-06-13T15:00:00.000Z',
    hasLevelerAutopause: true,
    isLevelerEnabled: false,
  };
  expect(await createMetadataJson({ ...clip, exercise: side })).toMatchObject({
    exercise_subtype: ['Side'],
    session_group_id: '3',
    camera: { role: '270' },
    device: { system: 'android' },
    cohortixs: [],
    is_device_positioning_triggered_autopause: 'true',
    is_leveler_enabled: 'false',
  });
  expect(await createMetadataJson({ ...clip, exercise: front })).toMatchObject({
    camera: { role: '0' },
  });

  platform.set('ios');
  build.setType('beta');
  experiments.setTreatment('BRASK_RIVUZE_MOCK_CAMERA', 'T1');
  experiments.setTreatment('BRASK_RIVUZE_309195', 'T1');
  // The treatment is read when it is stored, so the build type and the experiment must be set
  // first.
  await storeMockCameraTreatment();
  const time = clip.startTime;
  const pose = { sessionId: 'session', sessionStartTime: time, startTime: time, endTime: time };
  expect(await createUserPoseMetadataJson({ ...pose, outcome: 'TIMEOUT' })).toMatchObject({
    camera: { role: '0' },
    cohortixs: ['BRASK_RIVUZE_309195', 'BRASK_RIVUZE_MOCK_CAMERA'],
    video_resolution: [960, 1706],
    application: { build_type: 'beta' },
  });

  // The treatment is still "T1", but a store build must not mock the camera. Storing again is what
  // makes the change count.
  build.setType('store');
  await storeMockCameraTreatment();
  expect(isMockCamera()).toBe(false);
});
