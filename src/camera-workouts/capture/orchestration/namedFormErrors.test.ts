import { expect, test, vi } from 'vitest';

import type { ExerciseTypeId, RepErrorSeverity } from '#camera-workouts/vocabulary';

import { convertSeveritiesArrayToNamedFormErrors } from './namedFormErrors';

const DROPPING = 'HeadDroppingDownward';

test.each<[ExerciseTypeId, RepErrorSeverity[], object, number]>([
  [
    'kneeling_pushup',
    [1, 2, 3],
    { IncompleteDescent: 1, HipsAboveLineOfShoulderToKnee: 2, [DROPPING]: 3 },
    0,
  ],
  // The models always report these two errors, so they are ignored.
  [
    'kneeling_pushup',
    [0, 0, 2],
    { IncompleteDescent: 0, HipsAboveLineOfShoulderToKnee: 0, [DROPPING]: 0 },
    0,
  ],
  ['squat_front', [0, 0, 0, 1, 3], { KneeInsideMidlineOfFoot: 1, FootNotFacingForward: 0 }, 0],
  // The phone's models know other errors than the application.
  ['sumo_squat', [2, 1, 3], { FeetTooCloseTogether: 2, HipsTooHigh: 1 }, 1],
  ['sumo_squat', [2], { FeetTooCloseTogether: 2 }, 1],
  ['jumping_jacks', [2], {}, 1],
])('%s: %j', (exerciseTypeId, severities, expected, errors) => {
  const log = { error: vi.fn<(message: string) => void>() };
  const named = convertSeveritiesArrayToNamedFormErrors(severities, exerciseTypeId, log);
  expect(named).toMatchObject(expected);
  expect(Object.keys(named).slice(-Object.keys(expected).length || 0)).toEqual(
    Object.keys(expected),
  );
  expect(log.error).toHaveBeenCalledTimes(errors);
});
