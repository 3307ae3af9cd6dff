/*
 * Checks the bundled samples, and the functions that read them. The first tests compare the
 * workout with the clip collection and the simulated media library, so a new exercise or
 * repetition count in the sample needs its clips too. The others send content through JSON, damage
 * it, or replace the developer's stored options, and look at the workout that results.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { storage } from '#camera-workouts/base';
import {
  localAudioCollection,
  localVideoCollection,
  mockCatalogWorkoutJS,
  mockCheckInCatalog,
} from '#camera-workouts/samples';
import {
  ExerciseLevel,
  PREFIX_UNUSED_FORM_ERROR,
  POSSIBLE_REP_ERRORS,
  VideoType,
  WorkoutVideoType,
} from '#camera-workouts/vocabulary';
import { findClip, mediaLibrary } from '#simulator/cloud';

import { CatalogWorkoutFromJS } from './CatalogWorkoutFromJS';
import { getMockExperience } from './loadSamples';
import { toCheckInCatalog } from './toCheckInCatalog';
import { convertMapToString, convertStringToMap, exerciseTypeMap } from './workoutMap';

/**
 * A trip through JSON drops undefined fields and breaks shared references, so the readers get
 * plain data as a server would send it.
 */
const asDelivered = (content: unknown): unknown => JSON.parse(JSON.stringify(content));

/**
 * One entry for each level of each exercise, as a change of level can bring any of them into the
 * workout.
 */
const exercises = mockCatalogWorkoutJS.rounds.flatMap(({ adaptationExercises }) =>
  adaptationExercises.flatMap((levels) =>
    Object.values(ExerciseLevel).map((level) => levels[level]),
  ),
);

/**
 * Matches a list in which at least one element has the wanted fields. Its other elements and
 * fields don't matter.
 */
const has = (wanted: object) => expect.arrayContaining([expect.objectContaining(wanted)]);

test('the collection has each type of clip at two angles', () => {
  // These two types are exempt from the rule of two angles.
  const types = Object.values({ ...VideoType, ...WorkoutVideoType }).filter(
    (type) => type !== 'ftue' && type !== 'placeholder',
  );
  for (const videoType of types) {
    for (const angle of ['A', 'B']) expect(localVideoCollection).toEqual(has({ videoType, angle }));
  }
});

test('each exercise of the workout has its count announced, and its mistakes named', () => {
  for (const { exerciseTypeId, repetitionsRequired } of exercises) {
    // The comparison is strict about types: an identifier of 10 isn't matched by '10'.
    const expectClip = (videoType: VideoType, identifier: string | number) =>
      expect(localVideoCollection).toEqual(has({ exerciseTypeId, videoType, identifier }));

    // The clip is found by the count itself, so an exercise with 10 repetitions needs one whose
    // identifier is 10.
    expectClip('set_up_reps', repetitionsRequired);
    for (const error of POSSIBLE_REP_ERRORS[exerciseTypeId] ?? []) {
      // Errors with this prefix need no clips.
      if (error.startsWith(PREFIX_UNUSED_FORM_ERROR)) continue;
      for (const type of ['form_feedback', 'form_confirmation', 'form_reminder'] as const) {
        expectClip(type, error);
      }
    }
  }
});

test('each clip is published once, and lasts one to four seconds', () => {
  const ids = localVideoCollection.map(({ videoMediaId }) => videoMediaId);
  expect(new Set(ids).size).toBe(ids.length);

  // `Object(undefined)` is an empty object, so an unknown id gives an undefined location instead
  // of an exception here.
  const locationOf = (id: string) =>
    Reflect.get(Object(mediaLibrary.find(id)?.JWPlayer), 'location');
  // Keeps what follows the last slash, so `a/b/clip.mp4` becomes `clip.mp4`.
  const lengths = ids.map((id) => findClip(String(locationOf(id)).replace(/.*\//, '')).seconds);
  // Both ends must be met exactly: a collection whose clips all last two seconds would fail as
  // well.
  expect([Math.min(...lengths), Math.max(...lengths)]).toEqual([1, 4]);
  expect(localAudioCollection.map(({ mediaId }) => locationOf(mediaId))).not.toContain(undefined);
});

test('an interactive workout is read as the catalog delivers it', () => {
  const content = asDelivered(mockCatalogWorkoutJS);
  const { rounds, workoutProperties } = CatalogWorkoutFromJS.parseAndLoadDefault(content);

  // Content without the mark of a check-in gives undefined, not an error, so callers can try this
  // reader first.
  expect(toCheckInCatalog(content)).toBeUndefined();
  expect(workoutProperties).toMatchObject(mockCatalogWorkoutJS.workoutProperties);
  // `toMatchObject` compares the lengths of lists, so each `{}` stands for an exercise that must
  // exist but may have any content.
  expect(rounds).toMatchObject([
    {
      roundProperties: { outroDescription: { identifier: 'round_1' } },
      exercises: [{ exerciseLevel: 'MEDIUM' }, {}, {}],
    },
    { exercises: [{}, { adaptationExercise: { BASIC: { exerciseTag: 'KneelingPushup' } } }, {}] },
  ]);
});

test('a check-in is read, and content of another form is refused with its place', () => {
  expect(toCheckInCatalog(asDelivered(mockCheckInCatalog))).toEqual(mockCheckInCatalog);

  const { workoutMetadata } = mockCheckInCatalog;
  // The mark of a check-in is intact, so this content gets as far as the full schema and fails
  // there, at the first round's missing id.
  const damaged = { ...mockCheckInCatalog, workoutMetadata: { ...workoutMetadata, rounds: [{}] } };
  expect(() => toCheckInCatalog(damaged)).toThrow('rounds.0.roundId');
  expect(() => CatalogWorkoutFromJS.parseAndLoadDefault(null)).toThrow("can't be read");
});

test("a developer's options shorten the test workout, and keep its rounds", async () => {
  const { dynamicWorkoutMap, maxRepCount, roundCountOverride } = storage.debug;
  onTestFinished(() => void vi.restoreAllMocks());
  // Covers both ways to leave out an exercise: a stored `false`, and no entry at all, for which
  // `get` returns undefined.
  const map = new Map(exerciseTypeMap).set('squat_front', false);
  map.delete('good_morning');
  vi.spyOn(dynamicWorkoutMap, 'read').mockResolvedValue(convertMapToString(map));
  vi.spyOn(maxRepCount, 'read').mockResolvedValue(2);

  // Each round goes from three exercises to one.
  expect((await getMockExperience()).rounds).toMatchObject([
    { exercises: [{ adaptationExercise: { MEDIUM: { repetitionsRequired: 2 } } }] },
    { exercises: [{}] },
  ]);

  vi.spyOn(roundCountOverride, 'read').mockResolvedValue(1);
  // An empty map is stored as `[]`, which is a truthy text. It therefore excludes everything and
  // doesn't fall back to the default map.
  vi.spyOn(dynamicWorkoutMap, 'read').mockResolvedValue(convertMapToString(new Map()));
  expect((await getMockExperience()).rounds).toMatchObject([{ exercises: [] }]);

  // Valid JSON of the wrong shape is refused too, and the error reaches the caller.
  vi.spyOn(dynamicWorkoutMap, 'read').mockResolvedValue('{}');
  await expect(getMockExperience()).rejects.toThrow('Expected Array');
});

test('the map of exercises comes back in its order', () => {
  // Spread into lists, as a comparison of two maps would ignore their order.
  expect([...convertStringToMap(convertMapToString(exerciseTypeMap))]).toEqual([
    ...exerciseTypeMap,
  ]);
  expect(exerciseTypeMap.has('not_defined')).toBe(false);
});
