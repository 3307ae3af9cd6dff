import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { domainState, fileSystem } from '#camera-workouts/base';
import { mockCatalogWorkoutJS, mockCheckInCatalog } from '#camera-workouts/samples';
import { aiwActionCreators, getAiwState, type CatalogVideo } from '#camera-workouts/slice';
import { DirNames } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { setClient } from '#platform/media-metadata';
import { mediaLibrary, simulatedArtifacts, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { describeFailure } from '#ui/strings';

import { AiwModelKey, ArvexArtifacts } from '../downloads/artifacts';
import { CatalogWorkoutFromJS } from '../samples/CatalogWorkoutFromJS';
import { toCheckInCatalog } from '../samples/toCheckInCatalog';
import { withoutWaits } from '../withoutWaits.fixtures';
import { assetUriOf, filenameFromUrl } from './addresses';
import { assetCachingOrder } from './assetCachingOrder';
import { beginRun } from './assets.fixtures';

const { files, log, network, steps } = simulatedPhone;
const ASSETS = `/documents/aiw/${DirNames.ASSETS}`;
const COLLECTIONS = `/documents/aiw/${DirNames.ASSET_COLLECTION}`;
const WORKOUT = new CatalogWorkoutFromJS().load(mockCatalogWorkoutJS);

/** The latest downloads. This is the same list until there is another one. */
const listDownloads = () => simulatedCloud.service('mediaHost').requests();
const countArtifactRequests = () => simulatedCloud.service('artifacts').requests().length;
const assets = () => getAiwState().assets;
const preconditions = () => getAiwState().experienceState.waiPreconditions;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  simulatedPhone.reset({ signedIn: true });
  setClient();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  domainState.next('active');
});

function findClip(type: CatalogVideo['videoType']): CatalogVideo {
  const clip = assets().reducedVideoCollection.find(({ videoType }) => videoType === type);
  if (!clip) throw new Error(`The sample has no ${type}`);
  return clip;
}

/** Prepares the workout like the director. */
async function prepare(workout: Parameters<typeof begin>[0] = WORKOUT) {
  const { run, preparation } = begin(workout);
  await withoutWaits(preparation);
  return run;
}

function begin(workout: typeof WORKOUT | NonNullable<ReturnType<typeof toCheckInCatalog>>) {
  dispatch(aiwActionCreators.clearAllState());
  const run = beginRun();
  run.storeManagement.initExperienceState(workout);
  run.preconditions.registerAll();
  return { run, preparation: run.storeManagement.initializeWorkoutAssets() };
}

test.each([
  ['https://host/a/b/clip.mp4?v=1/2#start', 'clip.mp4'],
  ['https://host/clips/', undefined],
  ['https://host/clips/..?v=1', undefined],
])('of %s the file is %s', (url, name) => {
  expect(filenameFromUrl(url)).toBe(name);
});

describe('an interactive workout', () => {
  test('has its clips on the phone, and a second one downloads nothing', async () => {
    const run = await prepare();
    const { reducedVideoCollection, videos, images } = assets();
    const { experienceState } = getAiwState();
    expect(run.errors).toEqual([]);
    expect(preconditions()).toMatchObject({
      PRE_INITIAL_ASSETS_RESOLVED: true,
      PRE_ASSETS_RESOLVED: true,
    });
    const kept = [...videos.values()].filter(({ shouldBeCached }) => shouldBeCached);
    expect(kept.length).toBeGreaterThan(50);
    for (const { assetId } of kept) expect(assetUriOf(videos, assetId)).toMatch(ASSETS);
    const { warmup } = experienceState.workoutProperties.fullStageVideos;
    expect(assetUriOf(videos, warmup?.videoMediaId ?? '')).toMatch('https://');
    expect(assetUriOf(images, warmup?.videoFirstFrameMediaId ?? '')).toMatch(ASSETS);
    run.end();

    const [downloads, artifactRequests] = [listDownloads(), countArtifactRequests()];
    await prepare();
    expect(listDownloads()).toBe(downloads);
    // The only requests are for newer collections of clips and sounds.
    expect(countArtifactRequests()).toBe(artifactRequests + 2);
    expect(assets().reducedVideoCollection).toEqual(reducedVideoCollection);
    expect(assets().videos).toEqual(videos);
  });

  test('on a full phone plays from the network, without loading every clip in vain', async () => {
    (await prepare()).end();
    await fileSystem.unlink(ASSETS);
    files.setFreeSpace(0);
    const { errors } = await prepare();
    const given = log.messages().filter((line) => line.includes(' stays at '));
    // Both parts of the workout give up at their first picture and their first clip.
    expect([errors, given.length]).toEqual([[], 4]);
  });

  test('fetches what it needs first before all else', async () => {
    await prepare();
    const { experienceState } = getAiwState();
    const { reducedVideoCollection } = assets();
    const order = assetCachingOrder(experienceState, reducedVideoCollection);
    const positionOf = (clip?: CatalogVideo) => order.get(clip?.videoMediaId ?? '') ?? -1;
    const positionsOf = (exercise: string, ...types: CatalogVideo['videoType'][]) =>
      reducedVideoCollection
        .filter(
          ({ exerciseTypeId, videoType }) =>
            exerciseTypeId === exercise && types.includes(videoType),
        )
        .map(positionOf);

    const { workoutOverviewCard, cooldownCompleteCard } =
      experienceState.workoutProperties.fullStageVideos;
    expect(positionOf(workoutOverviewCard)).toBe(0);
    const setUp = positionsOf('squat_front', 'set_up_first_round', 'empty_reps');
    const later = positionsOf('squat_front', 'form_feedback', 'breathe');
    expect(Math.max(...setUp)).toBeLessThan(Math.min(...later));
    expect(Math.max(...later)).toBeLessThan(
      Math.min(...positionsOf('pushup', 'set_up_first_round')),
    );
    expect(positionOf(cooldownCompleteCard)).toBe(Math.max(...order.values()));
  });

  test('replaces a collection that can’t be read any more', async () => {
    (await prepare()).end();
    for (const path of files.paths(COLLECTIONS)) files.put(path, { size: 1, content: btoa('[') });
    const run = await prepare();
    expect([run.errors, assets().audioCollection.length > 0]).toEqual([[], true]);
  });

  test('begins with an older collection, and without any it ends', async () => {
    const { key } = ArvexArtifacts.VIDEO_COLLECTION;
    onTestFinished(() => simulatedArtifacts.setTrouble(key));
    (await prepare()).end();
    simulatedArtifacts.publishNewVersion(key);
    simulatedArtifacts.setTrouble(key, 'not JSON');
    const second = await prepare();
    expect([second.errors, preconditions().PRE_ASSETS_RESOLVED]).toEqual([[], true]);
    second.end();

    for (const path of files.paths(COLLECTIONS)) files.put(path, { size: 1, content: btoa('{}') });
    const third = await prepare();
    expect(third.errors).toEqual([['ASSET_COLLECTION_FETCH', undefined]]);
  });

  test('that ends while it’s prepared changes nothing of the next one', async () => {
    const stop = steps.stopBefore('AssetDownloaderNative.downloadAsset');
    const { run, preparation } = begin(WORKOUT);
    await withoutWaits(stop.reached);
    run.end();
    dispatch(aiwActionCreators.clearAllState());
    const next = getAiwState();
    stop.goOn();
    await withoutWaits(preparation);
    expect([getAiwState().assets, run.errors]).toEqual([next.assets, []]);
  });

  test('waits for the network to fetch the next exercise', async () => {
    const { storeManagement, errors } = await prepare();
    const videoMediaId = 'orvel.media.workout.lena--rest--pushup--new-2s';
    dispatch(
      aiwActionCreators.addToReducedVideoCollection({
        ...findClip('rest'),
        exerciseTypeId: 'pushup',
        videoMediaId,
      }),
    );
    network.goOffline();
    const prefetch = storeManagement.resolveAndPrefetchExerciseTypeVideos('pushup');
    await vi.advanceTimersByTimeAsync(60_000);
    expect([errors, assets().videos.has(videoMediaId)]).toEqual([[], false]);

    network.goOnline();
    await withoutWaits(prefetch);
    expect([errors, assetUriOf(assets().videos, videoMediaId)]).toEqual([
      [],
      expect.stringMatching(ASSETS),
    ]);
  });

  test('brings other takes of what was played, but for those that can’t be had', async () => {
    await prepare();
    const { workoutVideoCollection, reducedVideoCollection } = assets();
    const played = findClip('breathe');
    const takes = ['missing', 'one', 'two'].map((name) => ({
      ...played,
      videoMediaId: `orvel.media.workout.lena--breathe--${name}-2s`,
    }));
    const [missing, first, second] = takes.map(({ videoMediaId }) => videoMediaId);
    mediaLibrary.publish(missing ?? '', undefined);
    const play = () =>
      dispatch(
        aiwActionCreators.addPlayedVideo({
          catalogVideo: played,
          durationToPlay: Infinity,
          cuedAt: 0,
          payload: {},
        }),
      );
    const added = () =>
      assets()
        .reducedVideoCollection.slice(reducedVideoCollection.length)
        .map(({ videoMediaId }) => videoMediaId);

    dispatch(
      aiwActionCreators.setVideoCollections(
        [...workoutVideoCollection, ...takes],
        reducedVideoCollection,
      ),
    );
    play();
    play();
    await vi.waitFor(() => expect(added()).toEqual([first]));
    expect(assets().videos.get(first ?? '')?.localUri).toMatch(ASSETS);
    play();
    await vi.waitFor(() => expect(added()).toEqual([first, second]));
  });
});

describe('a check-in', () => {
  const checkIn = toCheckInCatalog(mockCheckInCatalog);
  if (!checkIn) throw new Error('The sample is no check-in');
  const mediaId = checkIn.workoutMetadata.workoutVideoMediaId;

  test('needs its film alone', async () => {
    const { errors } = await prepare(checkIn);
    expect(errors).toEqual([]);
    expect(preconditions()).toMatchObject({
      PRE_INITIAL_ASSETS_RESOLVED: true,
      PRE_ASSETS_RESOLVED: true,
    });
    expect(assetUriOf(assets().videos, mediaId)).toMatch('https://');
    expect(listDownloads()).toEqual([]);
  });

  test('ends without it', async () => {
    mediaLibrary.publish(mediaId, undefined);
    expect((await prepare(checkIn)).errors).toEqual([['MANDATORY_ASSETS_FETCH', mediaId]]);
  });
});

test('each model that the workout needs comes once, and all of them or none', async () => {
  const { storeManagement } = beginRun();
  onTestFinished(() => simulatedArtifacts.setTrouble(AiwModelKey.REPS_COUNT));
  storeManagement.initExperienceState(WORKOUT);
  const pose = await withoutWaits(storeManagement.fetchPoseModel());
  expect([...(pose?.keys() ?? [])]).toEqual([AiwModelKey.POSE_MSRA]);

  const models = await withoutWaits(storeManagement.fetchExerciseModels());
  expect([...(models?.keys() ?? [])]).toEqual([
    AiwModelKey.REPS_COUNT,
    AiwModelKey.FORM_SQUATS,
    AiwModelKey.FORM_JUMP_SQUAT,
    AiwModelKey.FORM_KNEELING_PUSHPUP,
    AiwModelKey.FORM_PUSHUPS,
    AiwModelKey.FORM_T_PUSH_UP,
    AiwModelKey.FORM_GOOD_MORNING,
  ]);
  const [repetitions] = [...(models?.values() ?? [])];
  expect(files.paths()).toContain(repetitions?.localUri);

  simulatedPhone.reset({ signedIn: true });
  simulatedArtifacts.setTrouble(AiwModelKey.REPS_COUNT, 'missing');
  expect(await withoutWaits(storeManagement.fetchExerciseModels())).toBeUndefined();
});

test('a full phone is named as what ends the workout', async () => {
  const { storeManagement, errors, causes } = beginRun();
  storeManagement.initExperienceState(WORKOUT);
  files.setFreeSpace(0);
  await withoutWaits(storeManagement.fetchPoseModel());
  await withoutWaits(storeManagement.initializeWorkoutAssets());
  expect(errors.map(([code]) => code)).toEqual(['MODELS_FETCH', 'ASSET_COLLECTION_FETCH']);
  for (const cause of causes) expect(describeFailure(cause)).toMatch(/^Your phone is full/);
});

test('a developer’s films stand in for the person', async () => {
  const { assetsCache, preconditions: registry } = beginRun();
  dispatch(aiwActionCreators.setIsMockCamMode(true));
  registry.registerAll();
  await withoutWaits(assetsCache.downloadMockCamVideos('One Rep Exercise'));
  expect(preconditions().PRE_MOCK_CAM_PRECONDITIONS).toBe(true);
  expect(getAiwState().debugState.mockCamVideos.get('pushup')?.exerciseCatalog).toEqual({
    videoMediaId: expect.stringMatching(ASSETS),
    timeline: [2],
  });
});
