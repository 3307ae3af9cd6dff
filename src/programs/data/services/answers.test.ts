/*
 * Checks that the services' schemas lose nothing of what the simulated cloud sends. Pages are
 * loaded twice, through their own service and through loadAsSent, whose loose schema keeps unknown
 * fields, and the first result must contain the second. Programs and sessions are compared with
 * the simulator's own records instead. The remaining tests cover broken cards, unusable answers
 * and ids with special characters.
 */
import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { apiToImplementation } from '#platform/signed-requests';
import { buildSettings } from '#platform/utilities';
import {
  simulatedCloud,
  simulatedHealthSessions,
  simulatedProgramCatalog,
  simulatedPrograms,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import * as services from '.';
import { MAYA, startProgramsStore } from '../../programs.fixtures';

/** Loads a page as it was sent. Only the page's own name is left out, as callers know it. */
const loadAsSent = apiToImplementation(
  {
    method: 'POST',
    name: 'loadAsSent',
    path: '/v1/catalog/map/loadPage',
    onArgs: (query: string, body: string) => ({ path: query, body }),
    answer: v.looseObject({ contentIdentifier: v.optional(v.unknown()) }),
    // Evens out two differences that aren't losses: toDetailPage puts in the caller's own
    // identifier, and imageFooter arrives as provider. Replacing the name in the JSON text reaches
    // cards at any depth.
    onSuccess(answer): unknown {
      const { contentIdentifier: _, ...page } = answer;
      // The publisher of a card has two names.
      return JSON.parse(JSON.stringify(page).replaceAll('"imageFooter"', '"provider"'));
    },
  },
  () => buildSettings.get('programCatalogHost'),
  'Test',
);

const loadRecipes = () => services.getRecipeBrowsePageMAP('test', { filterParams: [] });

beforeEach(startProgramsStore);

const all = { filterParams: [] };
const ofActivity = { filterParams: [{ type: 'Domain', value: 'ACTIVITY' }] };
const ofYoga = { filterParams: [{ type: 'program-yoga-week', value: '' }] };

// The number must be the version that the loader really sends, or two different requests would be
// compared. Without an explicit version, the catalog's default counts, such as 3 for
// browsePrograms.
test.each([
  ['browsePrograms', 5, () => services.getProgramsBrowsePageMAP('test', all, 5), all],
  ['browsePrograms', 3, () => services.getProgramsBrowsePageMAP('test', ofActivity), ofActivity],
  ['browseWorkouts', 5, () => services.getWorkoutBrowsePageMAP('test', all, 5), all],
  ['browseRecipes', 2, loadRecipes, all],
  [
    'browseMindfulnessSingles',
    2,
    () => services.getMindfulnessSingleBrowsePageMAP('test', all),
    all,
  ],
  [
    'BatchProgramComponents',
    1,
    () => services.getBatchProgramComponentsMap('test', ofYoga),
    ofYoga,
  ],
] as const)(
  'of the page %s %i nothing that is shown gets lost',
  async (page, version, load, body) => {
    // Saved before both loads, so that they see the same state.
    simulatedProgramCatalog.saveCard(MAYA, 'recipe-greek-salad');
    const query = `?pageId=${page}&version=${version}`;
    const sent = await loadAsSent('test', query, JSON.stringify(body));
    // Extra fields in the loaded page are accepted, but one that the schema dropped or changed
    // fails the match.
    expect(await load()).toMatchObject(Object(sent));
    expect(simulatedPhone.log.messages({ tag: 'readableItemsOf' })).toEqual([]);
  },
);

test.each([
  ['ProgramDetail', 'program-yoga-week', services.getProgramDetailPageMAP],
  ['ProgramComponents', 'program-move-every-day', services.getProgramComponentsMap],
  ['WorkoutDetail', 'workout-disco-beginner', services.getWorkoutDetailPageMAP],
  ['InteractiveWorkoutDetail', 'sample-interactive', services.getInteractiveWorkoutDetailPageMAP],
  ['CheckInWorkoutDetail', 'sample-check-in', services.getCheckInWorkoutDetailPageMAP],
  ['RecipeDetail', 'recipe-greek-salad', services.getRecipeDetailPageMAP],
  ['ActivitySessionDetail', 'sample-check-in', services.getActivitySessionDetailPageInternal],
] as const)('of the page %s of %s nothing that is shown gets lost', async (page, id, load) => {
  const sent = await loadAsSent('test', `?pageId=${page}&version=1&contentId=${id}`, '');
  expect(await load('test', id)).toMatchObject(Object(sent));
  expect(simulatedPhone.log.messages({ tag: 'readableItemsOf' })).toEqual([]);
});

test('of programs and sessions all that the services hold arrives', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, 'program-move-every-day');
  const { userExperimentInstance, adherence, results } = await services.getUserExperiment(
    'test',
    id,
  );
  // The simulator's record has adherence as a function, so it's split off from the plain fields.
  // Without any program, the default leaves an empty instance, and the comparison fails.
  const [{ adherence: getAdherence, ...instance } = { adherence: undefined }] =
    simulatedPrograms.programsOf(MAYA);
  expect(userExperimentInstance).toEqual(instance);
  expect(adherence).toEqual(getAdherence?.());
  expect(results?.metrics[0]?.trialValues).toHaveLength(7);

  const session = await services.createHealthSession('test', {
    contentId: 'recipe-greek-salad',
    contentVersion: '3',
    contentType: 'RECIPE',
    userTimeZone: 'Europe/Berlin',
    startDateTime: '2025-06-13T12:00:00.000Z',
  });
  // Comparing whole lists also shows that exactly one session was stored.
  expect([session]).toEqual(simulatedHealthSessions.healthSessionsOf(MAYA));
});

test.each(['card without id', 'card of unknown type'] as const)(
  'a %s is left out',
  async (trouble) => {
    const sound = await loadRecipes();
    simulatedProgramCatalog.setPageTrouble('browseRecipes', trouble);
    const { browsePageItems } = await loadRecipes();
    // The trouble hits the first card, so the others must arrive unchanged and in order. With
    // another layout, cards would be false here and the comparison would fail.
    expect(browsePageItems).toEqual({
      layoutType: 'List',
      cards: sound.browsePageItems.layoutType === 'List' && sound.browsePageItems.cards.slice(1),
    });
  },
);

test('a page of an unknown layout, and an answer that is none, are errors with the page’s name', async () => {
  simulatedProgramCatalog.setPageTrouble('browseRecipes', 'unknown layout');
  const error = { name: 'CatalogService:RecipeBrowsePageMAP' };
  await expect(loadRecipes()).rejects.toMatchObject(error);
  simulatedProgramCatalog.setPageTrouble('browseRecipes');
  simulatedCloud.service('programCatalog').answerNonsense();
  await expect(loadRecipes()).rejects.toMatchObject(error);
});

test('ids that come from a link change nothing but their own part of the address', async () => {
  const id = 'a&pageId=SavedList#/../b';
  // Whether the page loads doesn't matter, as only the request's address is checked.
  await services.getRecipeDetailPageMAP('test', id, '3 4').catch(() => {});
  const [request] = simulatedCloud.service('programCatalog').requests();
  // Encoding turns & into %26, = into %3D, # into %23 and / into %2F, so the id can't add a second
  // pageId or cut off the query. The $ ensures that nothing follows the revision.
  expect(request?.url).toMatch(
    /\?pageId=RecipeDetail&version=1&contentId=a%26pageId%3DSavedList%23%2F..%2Fb&revisionId=3%204$/,
  );
});
