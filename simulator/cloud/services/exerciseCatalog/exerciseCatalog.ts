/*
 * Answers questions about exercises, groups and corrective sets out of the fixed content in the
 * exercises module. The routes check access first, then have the content described with or without
 * its introductions. Two things can be changed while it runs: the length of the assessment, which
 * the group route applies as it answers, and the trouble of a film, which goes to the media
 * library and leaves the catalog's own answers as they were.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requireKey, requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { mediaLibrary } from '../mediaMetadata/mediaLibrary';
import {
  correctiveSets,
  describeExercise,
  describeItem,
  EDUCATION_ITEM_ID,
  EVALUATION_GROUP_ID,
  exercises,
  WELCOME_ITEM_ID,
} from './exercises';
import { describeFilm, filmIdOf, filmTroubles, type FilmTrouble } from './films';

const HOST = 'exercise-catalog.simulated.test';
const KEY = 'simulated-exercise-catalog-key';

/**
 * One to 100 ids are accepted. Instructions that aren't mentioned count as not wanted.
 */
const Question = v.object({
  itemIds: v.pipe(v.array(v.string()), v.minLength(1), v.maxLength(100)),
  withInstructions: v.optional(v.boolean(), false),
});

function requireAccess({ headers }: Request) {
  requireKey(headers.get('x-api-key'), KEY);
  requirePerson(headers.get('map'));
}

/**
 * Only the exact text "true" counts; "1" or "TRUE" leaves the instructions out.
 */
const wantsInstructions = ({ url }: Request) =>
  new URL(url).searchParams.get('withInstructions') === 'true';

/**
 * Infinity means no limit, as slice(0, Infinity) keeps the whole list.
 */
const evaluationLength = simulatedState('cloud.exerciseCatalog.evaluationLength', () => Infinity, {
  fleeting: true,
});

export const simulatedExerciseCatalog = {
  filmTroubles,
  /** The exercises of the assessment, as the catalog answers them. */
  evaluation: () => describeItem(EVALUATION_GROUP_ID, true),
  /** Limits the exercises of an assessment from now on, for people who can't wait for all. */
  shortenEvaluation: (exerciseCount: number) => evaluationLength.set(exerciseCount),
  /** Sets what is wrong with an exercise's film. Without a trouble, it's there again. */
  setFilmTrouble(title: string, trouble?: FilmTrouble) {
    // The title has to match exactly, such as "Squat". The welcome exercise and those of all
    // groups can be found.
    const exercise = exercises.find((one) => one.title === title);
    if (!exercise) throw new Error(`The catalog has no exercise "${title}".`);
    // The id depends on the film alone, so publishing again replaces the entry under the same id,
    // with or without trouble. The exercise's introduction isn't touched.
    mediaLibrary.publish(filmIdOf(exercise.film), describeFilm(exercise.film, trouble));
  },
};

/**
 * These patterns are the parts of the promises below: they have the shape of the answers, with
 * true in place of a value and one element standing for a list.
 */
const film = { id: true, videoDurationSeconds: true } as const;
const exercise = {
  catalogId: true,
  title: true,
  type: true,
  subtype: true,
  measurement: true,
  captureVideo: film,
  instructionVideos: [film],
} as const;
const group = { exerciseGroupId: true, exercises: [exercise] } as const;

/** The catalog of exercises. Their films are named by their ids in the media metadata service. */
export const exerciseCatalog = {
  host: HOST,
  settings: {
    exerciseCatalogHost: HOST,
    exerciseCatalogKey: KEY,
    exerciseCatalogWelcomeItemId: WELCOME_ITEM_ID,
    exerciseCatalogEducationItemId: EDUCATION_ITEM_ID,
  },
  promises: {
    'GET /v1/groups/:id': group,
    'POST /v1/items': { items: [{ ...group, ...exercise }] },
    'GET /v1/correctives': { groups: [[exercise]] },
  },
  routes: {
    /** @invented */ 'GET /v1/groups/:id': (request, { id = '' }) => {
      requireAccess(request);
      const item = describeItem(id, wantsInstructions(request));
      // describeItem finds single exercises too. Only groups have a list of exercises, so the id
      // of a single exercise is refused here.
      if (!item || !('exercises' in item)) throw new Refusal(404, 'There is no such group.');
      if (id !== EVALUATION_GROUP_ID) return json(item);
      const length = evaluationLength.get();
      // Both lists are in the same order, so cutting them at the same length keeps them matched: a
      // length of 2 leaves the first two of each.
      return json({
        ...item,
        exerciseIds: item.exerciseIds.slice(0, length),
        exercises: item.exercises.slice(0, length),
      });
    },

    // Ids that the catalog doesn't know are left out.
    /** @invented */ 'POST /v1/items': async (request) => {
      changesNothing(request);
      requireAccess(request);
      const { itemIds, withInstructions } = await readBody(request, Question);
      // An empty list vanishes in flatMap, while a described item stays. The answers keep the
      // order of the ids, and an id given twice is answered twice.
      return json({ items: itemIds.flatMap((id) => describeItem(id, withInstructions) ?? []) });
    },

    /** @invented */ 'GET /v1/correctives': (request) => {
      requireAccess(request);
      // The sets are answered as bare lists of exercises, without their titles or ids, in the
      // order in which they're declared.
      return json({
        groups: Object.values(correctiveSets).map((set) =>
          set.exercises.map((one) => describeExercise(one, wantsInstructions(request))),
        ),
      });
    },
  },
} satisfies Service;
