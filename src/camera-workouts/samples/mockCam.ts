import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import type { MockCamCatalog } from './forms';
import { mediaOf } from './media';

const SECONDS = 12;

const EXERCISES: readonly ExerciseTypeId[] = [
  'squat_front',
  'jump_squat',
  'kneeling_pushup',
  'pushup',
  't_push_up',
  'good_morning',
];

/** A clip for the camera's place. By default it has a repetition every two seconds. */
const clip = (kind: string, exerciseTypeId: string, timeline = [2, 4, 6, 8, 10]) => ({
  videoMediaId: mediaOf(`person--${kind}--${exerciseTypeId}`, SECONDS).clip,
  timeline,
});

export const mockCamCatalogJS: MockCamCatalog = {
  exercises: EXERCISES.map((exerciseTypeId) => ({
    exerciseTypeId,
    properExerciseMan: clip('proper_man', exerciseTypeId),
    properExerciseWoman: clip('proper_woman', exerciseTypeId),
    changingPaceExerciseMan: clip('changing_pace_man', exerciseTypeId, [2, 3, 4, 7, 10]),
    changingPaceExerciseWoman: clip('changing_pace_woman', exerciseTypeId, [2, 3, 4, 7, 10]),
    outOfFrameDuringExerciseMan: clip('out_of_frame_man', exerciseTypeId, [2, 4]),
    outOfFrameDuringExerciseWoman: clip('out_of_frame_woman', exerciseTypeId, [2, 4]),
    errorDetection1: clip('errors_1', exerciseTypeId),
    errorDetection2: clip('errors_2', exerciseTypeId),
    errorDetection3: clip('errors_3', exerciseTypeId),
    oneRepExercise: clip('one_repetition', exerciseTypeId, [2]),
  })),
};
