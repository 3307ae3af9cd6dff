import type { MockCamVideoType } from '#camera-workouts/samples';
import type { MockCamVideoTypes } from '#camera-workouts/vocabulary';

/** The place in the catalog of each video that developers can choose. */
export const mockCamClipOf: Readonly<Record<MockCamVideoTypes, MockCamVideoType>> = {
  'One Rep Exercise': 'oneRepExercise',
  'Proper Exercise Man': 'properExerciseMan',
  'Proper Exercise Woman': 'properExerciseWoman',
  'Changing Pace Exercise Man': 'changingPaceExerciseMan',
  'Changing Pace Exercise Woman': 'changingPaceExerciseWoman',
  'Out Of Frame During Exercise Man': 'outOfFrameDuringExerciseMan',
  'Out Of Frame During Exercise Woman': 'outOfFrameDuringExerciseWoman',
  'error detection mode 1': 'errorDetection1',
  'error detection mode 2': 'errorDetection2',
  'error detection mode 3': 'errorDetection3',
};
