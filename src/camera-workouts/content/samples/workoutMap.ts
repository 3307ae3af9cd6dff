import * as v from 'valibot';

import { ExerciseTypeId } from '#camera-workouts/vocabulary';

const Pairs = v.pipe(
  v.string(),
  v.parseJson(),
  v.array(v.tuple([v.enum(ExerciseTypeId), v.boolean()])),
);

/** Which exercises the test workout has. By default, all. */
export const exerciseTypeMap: ReadonlyMap<ExerciseTypeId, boolean> = new Map(
  Object.values(ExerciseTypeId)
    .filter((exerciseTypeId) => exerciseTypeId !== 'not_defined')
    .map((exerciseTypeId) => [exerciseTypeId, true]),
);

/** Converts the map to the text that the phone stores. */
export const convertMapToString = (map: ReadonlyMap<ExerciseTypeId, boolean>): string =>
  JSON.stringify([...map]);

/** Reads the stored text. Throws if it has another format. */
export const convertStringToMap = (text: string): ReadonlyMap<ExerciseTypeId, boolean> =>
  new Map(v.parse(Pairs, text));
