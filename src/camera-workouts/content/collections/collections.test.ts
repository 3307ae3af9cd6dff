/*
 * Follows a catalog from raw entries to the clips of a workout: parsing, reduction, the choice of
 * clips played once, and the list of assets to resolve. The sample collection and one experience
 * are built at the top and shared by the tests. The workout tests fake the date, because the
 * choice of takes depends on the day. Only the last test sets up the store.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  localAudioCollection,
  localVideoCollection,
  mockCatalogWorkoutJS,
  type VideoCollectionEntry,
} from '#camera-workouts/samples';
import {
  aiwActionCreators,
  createExperienceState,
  getAiwState,
  type CatalogVideo,
} from '#camera-workouts/slice';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

import { isPlaceholderMediaId } from '../downloads/placeholders';
import { CatalogWorkoutFromJS } from '../samples/CatalogWorkoutFromJS';
import { parseAudioCollectionJs, parseVideoCollectionJs } from './parseCollections';
import { populateWorkoutVideos } from './populateWorkoutVideos';
import { reduceVideoCollection } from './reduceVideoCollection';
import { unresolvedAssetsOf } from './unresolvedAssets';

const { rounds, workoutProperties } = new CatalogWorkoutFromJS().load(mockCatalogWorkoutJS);
const experience = createExperienceState({
  workoutProperties,
  interactiveState: { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] },
});

const all = parseVideoCollectionJs(localVideoCollection);
const reduce = (videos = all, isFirstTimeUser = false) =>
  reduceVideoCollection(videos, experience, isFirstTimeUser).reducedVideoCollection;

const [sample] = localVideoCollection;
/**
 * Builds a raw entry, not a parsed clip. Fields that a test doesn't name come from the first
 * sample, so they can't be the reason for a rejection.
 */
const clip = (fields: Partial<VideoCollectionEntry>) => ({ ...sample, ...fields });
const only = (videos: readonly CatalogVideo[], ...types: CatalogVideo['videoType'][]) =>
  videos.filter(({ videoType }) => types.includes(videoType));
const idsOf = (videos: readonly CatalogVideo[]) => videos.map(({ videoMediaId }) => videoMediaId);

describe('a collection', () => {
  test('is read whole, but for what cannot be used', () => {
    expect(all).toHaveLength(localVideoCollection.length);
    const sounds = parseAudioCollectionJs(localAudioCollection);
    // The parsed sounds are the pattern here. Raw entries may have more fields, but a value that
    // the parser changed or filled in would fail.
    expect(localAudioCollection).toMatchObject(sounds);
    const track = { audioFamily: 'background_music', audioType: 'warmup', mediaId: 'sunrise' };
    const unlabelled = { ...track, exerciseTypeId: '', nextExTypeId: null };
    // The pattern leaves out the exercise fields. It shows that both entries survive, whether
    // those fields are absent or blank, and says nothing about their defaults.
    expect(parseAudioCollectionJs([track, unlabelled])).toMatchObject([track, track]);

    // An unknown type, an empty media id and a null entry are each dropped on their own, which
    // leaves the sample.
    const odd = [clip({ videoType: 'hologram' }), clip({ videoMediaId: '' }), null];
    expect(parseVideoCollectionJs([...odd, sample])).toEqual([all[0]]);
    // Content that isn't a list has no entries to choose from, so it throws instead of giving an
    // empty result.
    expect(() => parseVideoCollectionJs({ clips: [] })).toThrow("can't be read");
  });

  test.each([
    ['B', 'B', 'B'],
    ['CD', 'C', 'D'],
    ['not_defined', 'A', 'A'],
    ['XY', 'A', 'A'],
  ])('has the angle %s begin at %s and end at %s', (angle, startAngle, endAngle) => {
    // An unknown angle such as XY falls back to A at both ends, but the angle field keeps the text
    // it came with.
    expect(parseVideoCollectionJs([clip({ angle })])).toMatchObject([
      { angle, startAngle, endAngle },
    ]);
  });

  test('names its clips', () => {
    const [video] = parseVideoCollectionJs([
      clip({
        instructor: 'Coach',
        videoType: 'motivation_later',
        angle: 'A',
        identifier: '0123456789'.repeat(4),
        variation: 2,
        exerciseTypeId: 'pushup',
      }),
    ]);
    // The identifier has 40 characters and is cut to 30. The type gets the code M2, and the
    // variation stands in brackets.
    expect(video?.descriptiveName).toBe(
      'Coach: motivation_later(M2) (A) 012345678901234567890123456789 [2] pushup',
    );
  });
});

describe('a workout', () => {
  beforeEach(() => {
    // Only Date is faked, so timers run as usual. Months count from 0, which makes 5 June.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 5, 3, 8) });
  });

  test('takes what its trainer, exercises and counts ask for', () => {
    const videos = reduce();
    expect(videos.some(({ instructor }) => instructor === 'Tom')).toBe(false);
    expect(only(videos, 'out_of_frame', 'value_later')).toEqual([]);

    const counts = only(videos, 'set_up_reps').filter(
      ({ exerciseTypeId }) => exerciseTypeId === 'squat_front',
    );
    // Repetitions are matched by the identifier, and one take is kept for each identifier and
    // angle. Two counts at two angles make four clips.
    expect(counts.map(({ identifier, angle }) => `${identifier}${angle}`)).toEqual([
      '3A',
      '3B',
      '5A',
      '5B',
    ]);
    // There are no fillers, as the trainer has a clip for each of the three paces.
    expect(only(videos, 'pace_filler')).toEqual([]);
    // One warmup and one end card for each of the two rounds make three.
    expect(only(videos, 'warmup', 'round_end_card')).toHaveLength(3);
    expect(only(videos, 'workout_intro')).toMatchObject([{ identifier: 'rtue' }]);
    expect(only(reduce(all, true), 'workout_intro')).toMatchObject([{ identifier: 'ftue' }]);
  });

  test('keeps its takes for the day, and has others on the next', () => {
    // The four takes differ only in variation and media id, so they form one group, which is
    // limited to 2. With no set_up_reps or pace clips among them, the filters for those let the
    // list through.
    const takes = ['1', '2', '3', '4'].flatMap((variation) =>
      parseVideoCollectionJs([
        clip({
          videoType: 'breathe',
          exerciseTypeId: 'pushup',
          instructor: 'Lena',
          variation,
          videoMediaId: variation,
        }),
      ]),
    );
    const morning = idsOf(reduce(takes));
    expect(morning).toHaveLength(2);
    vi.setSystemTime(new Date(2025, 5, 3, 22));
    expect(idsOf(reduce(takes))).toEqual(morning);
    vi.setSystemTime(new Date(2025, 5, 4, 8));
    // The first day is number 154 of the year: 154 * 2 % 4 is 0, which keeps takes 1 and 2. The
    // next gives 155 * 2 % 4 = 2, which keeps 3 and 4.
    expect(idsOf(reduce(takes))).not.toEqual(morning);
  });

  test('keeps fillers for exercises whose pace cannot be told', () => {
    const filler = only(all, 'pace_filler');
    // A filler is removed only if its exercise has slow, fast and good clips. Taking away the fast
    // ones of this exercise must bring its fillers back.
    const withoutFast = all.filter(
      ({ videoType, exerciseTypeId }) =>
        videoType !== 'pace_fast' || exerciseTypeId !== 'squat_front',
    );
    expect(idsOf(only(reduce(withoutFast), 'pace_filler'))).toEqual(idsOf(filler));
  });

  test('finds the clips that it plays once, and goes on without one', () => {
    // The clips are written to the store and read back from it, so it has to exist and hold the
    // experience first.
    initializeStatumFromManifests({ aiwDomain: aiwManifest });
    dispatch(aiwActionCreators.setExperience(experience));
    const videos = reduce();
    // The warmup is left out so that its search fails, while the other slots must still be filled.
    populateWorkoutVideos(
      videos.filter(({ videoType }) => videoType !== 'warmup'),
      experience,
    );

    const found = getAiwState().experienceState;
    const { fullStageVideos, ftueVideo } = found.workoutProperties;
    expect(ftueVideo).toMatchObject({ identifier: 'Android' });
    expect(fullStageVideos).toMatchObject({
      trainerIntro: { videoType: 'workout_intro' },
      cooldownCompleteCard: { videoType: 'cooldown_complete_card' },
      warmup: { videoType: 'placeholder' },
    });
    // The id of a placeholder is random, so it can only be checked by its kind.
    expect(isPlaceholderMediaId(fullStageVideos.warmup?.videoMediaId ?? '')).toBe(true);
    expect(
      found.interactiveState.rounds.map(({ roundProperties }) => roundProperties.outroVideo),
    ).toMatchObject([{ identifier: 'round_1' }, { identifier: 'round_2' }]);

    const assets = unresolvedAssetsOf(found, videos);
    const cached = new Map(assets.map((asset) => [asset.videoMediaId, asset.shouldBeCached]));
    // A clip that isn't listed gives undefined, not false. The check of the cooldown therefore
    // also proves that it's listed.
    const isCached = (type: CatalogVideo['videoType']) =>
      only(videos, type).map(({ videoMediaId }) => cached.get(videoMediaId));
    expect(new Set(isCached('form_feedback'))).toContain(true);
    expect(isCached('form_reminder')).not.toContain(true);
    expect(isCached('round_end_card')).toEqual([true, true]);
    expect(isCached('cooldown')).toEqual([false]);
    expect(isCached('waiting_1')).toEqual([true, true]);
  });
});
