/*
 * Fetches exercises from the catalog service and checks them against schemas before others see
 * them. Three operations share one configuration, and the exported functions bring their answers
 * into groups or plain lists of exercises. Loading a group also adds the addresses of its films,
 * and a failure in either step reaches the caller as one kind of exception.
 */
import * as v from 'valibot';

import {
  braskMetrics,
  ExerciseGroupType,
  type Exercise,
  type ExerciseGroup,
} from '#movement/for-workouts';
import { apiToImplementation, ResponseNotOkError } from '#platform/signed-requests';
import { buildSettings, describeError, readableItemsOf } from '#platform/utilities';

import { braskOperation } from '../../base/configuration';
import { SessionManagerException } from '../../base/errors';
import { BRASK_LOG_TAG, log } from '../../base/log';
import { CatalogExercise, FilmedExercise } from '../../base/schemas';
import { enrichWithVideoUrl } from './mediaLookup';

/** The exercises that every assessment films. */
export const DEFAULT_EXERCISE_GROUP = '3';

const CALLER = 'movement';

/**
 * Missing or malformed texts, types and ids fall back to defaults, so they don't cost the whole
 * group. `exercises` has no such default.
 */
const CatalogGroup = v.object({
  exerciseGroupId: v.fallback(v.string(), ''),
  title: v.fallback(v.string(), ''),
  type: v.fallback(v.enum(ExerciseGroupType), ExerciseGroupType.WORKOUT),
  exerciseIds: v.fallback(v.array(v.string()), []),
  exercises: readableItemsOf('exercises', CatalogExercise),
});

/** The group must have exercises, or the assessment would be over at once. */
const FilmedGroup = v.object({
  ...CatalogGroup.entries,
  exercises: v.pipe(readableItemsOf('filmed exercises', FilmedExercise), v.nonEmpty()),
});

/**
 * The group is tried first. As its other fields have fallbacks, `exercises` is what tells it from
 * a single exercise.
 */
const CatalogItem = v.union([CatalogGroup, CatalogExercise]);
type CatalogItem = v.InferOutput<typeof CatalogItem>;

const catalogOperation = {
  ...braskOperation,
  // Must follow the spread, so that this key wins over one from the shared configuration.
  getApiKey: () => buildSettings.get('exerciseCatalogKey'),
};
/**
 * The host is a function, so the setting isn't read while the module loads. `as const` makes this
 * a tuple, which can be spread into the arguments below.
 */
const catalogService = [() => buildSettings.get('exerciseCatalogHost'), BRASK_LOG_TAG] as const;

const getExerciseGroupById = apiToImplementation(
  {
    ...catalogOperation,
    name: 'getExerciseGroupById',
    method: 'GET',
    path: '/v1/groups/',
    // Group "3" without instructions gives `3?withInstructions=false`. Encoding keeps a slash or
    // question mark in an id from changing the path or the query.
    onArgs: (groupId: string, withInstructions: boolean) => ({
      path: `${encodeURIComponent(groupId)}?withInstructions=${withInstructions}`,
    }),
    answer: FilmedGroup,
  },
  ...catalogService,
);

const getItems = apiToImplementation(
  {
    ...catalogOperation,
    name: 'getItems',
    method: 'POST',
    path: '/v1/items',
    onArgs: (itemIds: readonly string[], withInstructions: boolean) => ({
      body: JSON.stringify({ itemIds, withInstructions }),
    }),
    answer: v.object({ items: readableItemsOf('items of the exercise catalog', CatalogItem) }),
  },
  ...catalogService,
);

const getAllCorrectives = apiToImplementation(
  {
    ...catalogOperation,
    name: 'getAllCorrectives',
    method: 'GET',
    path: '/v1/correctives',
    onArgs: (withInstructions: boolean) => ({ path: `?withInstructions=${withInstructions}` }),
    answer: v.object({
      groups: v.array(readableItemsOf('correctives of a group', CatalogExercise)),
    }),
  },
  ...catalogService,
);

/**
 * Lets callers treat both kinds of item alike. An exercise's `catalogId` serves as the id of its
 * group and as the one entry in `exerciseIds`.
 */
function toGroup(item: CatalogItem): ExerciseGroup {
  if ('exercises' in item) return item;
  const { catalogId = '', title } = item;
  return {
    exerciseGroupId: catalogId,
    title,
    type: ExerciseGroupType.WORKOUT,
    exerciseIds: [catalogId],
    exercises: [item],
  };
}

/**
 * Loads a group of exercises with the addresses of its films. The caller puts it into the store.
 */
export const loadExerciseGroup = braskMetrics.decorateAsync('loadExerciseGroup')(async (
  groupId: string,
  withInstructions: boolean,
): Promise<ExerciseGroup> => {
  log.info(`loading exercise group id ${groupId} withInstructions ${withInstructions}`);
  try {
    // The `await` after `return` matters: without it, a failed lookup of the films would reject
    // outside this `try` and skip the log and the exception below.
    return await enrichWithVideoUrl(await getExerciseGroupById(CALLER, groupId, withInstructions));
  } catch (error) {
    const message = `Failed to fetch exercise group with id ${groupId} data: ${describeError(error)}`;
    log.error(message);
    // The status is set just when the service answered with an error. Other failures, such as an
    // answer without filmed exercises, leave it undefined.
    throw new SessionManagerException(
      message,
      error instanceof ResponseNotOkError ? error.status : undefined,
    );
  }
});

/**
 * Gives items of the catalog. Unknown ids are left out. A single exercise comes as a group of one.
 */
export const getItemById = (
  itemIds: readonly string[],
  metricName: string,
): Promise<ExerciseGroup[]> =>
  braskMetrics.decorateAsync(`getItemById.${metricName}`)(async () => {
    // Items come without instructions here. The decorator is applied on each call, because the
    // metric's name contains `metricName`.
    const { items } = await getItems(CALLER, itemIds, false);
    return items.map(toGroup);
  })();

/** Gives the exercises of a recommended set. */
export async function getCorrectiveExercises(
  exerciseIds: readonly string[],
  withInstructions: boolean,
): Promise<Exercise[]> {
  // The catalog refuses a request without ids.
  if (exerciseIds.length === 0) return [];
  const { items } = await getItems(CALLER, exerciseIds, withInstructions);
  // An id may stand for a group, whose exercises then take its place in the list. The result can
  // therefore be longer than the ids, or shorter if some are unknown.
  return items.flatMap((item) => toGroup(item).exercises);
}

/** Gives every corrective that exists, in groups. */
export async function getAllCorrectivesForDebugging(
  withInstructions: boolean,
): Promise<Exercise[][]> {
  return (await getAllCorrectives(CALLER, withInstructions)).groups;
}
