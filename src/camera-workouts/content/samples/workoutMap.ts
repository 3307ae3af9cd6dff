import * as v from 'valibot';

import { ExerciseTypeId } from '#camera-workouts/vocabulary';

const Pairs = v.pipe(
  v.string(),
  v.parseJson(),
  v.array(v.tuple([v.enum(ExerciseTypeId), v.boolean()])),
);

/** Which exercises the test workout has: at first all. */
export const exerciseTypeMap: ReadonlyMap<ExerciseTypeId, boolean> = new Map(
  Object.values(ExerciseTypeId)
    .filter((exerciseTypeId) => exerciseTypeId !== 'not_defined')
    .map((exerciseTypeId) => [exerciseTypeId, true]),
);

/** As the phone keeps it. */
export const convertMapToString = (map: ReadonlyMap<ExerciseTypeId, boolean>): string =>
  JSON.stringify([...map]);

/** It throws for any other text. */
export const convertStringToMap = (text: string): ReadonlyMap<ExerciseTypeId, boolean> =>
  new Map(v.parse(Pairs, text));
