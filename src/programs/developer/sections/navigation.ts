/*
 * Provides two lists of buttons, one that opens pages by navigating in the app and one that goes
 * through the deep link handler. Small builders make the repetitive entries, and the sample ids
 * supply the contents to open. Nothing is opened until DebugButtons calls an entry's action.
 */
import { handleDeepLinkingUrl, navigate } from '#core/navigation';
import { buildSettings } from '#platform/utilities';
import { launchDetailsPage, type FilterParam } from '#programs/base';

import type { DebugButton } from '../parts/DebugButtons';
import { SAMPLE_IDS } from '../samples/ids';

const param = (type: string, value: string): FilterParam => ({ type, value });
/**
 * Shared by several entries, where the same parameter filters programs in some and workouts in
 * others.
 */
const SLEEP = param('Domain', 'SLEEP');
const ACTIVITY = param('Domain', 'ACTIVITY');

/**
 * The parameters take their type from navigate for this very page, so a change of the page's
 * parameters shows up here when type checking. The entries share one test ID; they are told apart
 * by their titles, which must therefore be unique.
 */
const toBrowsePage = (
  title: string,
  params: Parameters<typeof navigate<'MyLabsBrowsePageWrapper'>>[1],
): DebugButton => ({
  testID: 'browsePage',
  title,
  act: () => navigate('MyLabsBrowsePageWrapper', params),
});

export const navigationButtons: readonly DebugButton[] = [
  {
    testID: 'goToLearnMore',
    title: 'Go to MyLabs Learn More page',
    act: () => navigate('LabsMarkdownDebugPage'),
  },
  toBrowsePage('Navigate to Browse Page Sleep Programs', { programFilters: [SLEEP] }),
  toBrowsePage('Navigate to Browse Page Activity Programs', { programFilters: [ACTIVITY] }),
  toBrowsePage('Navigate to browse page workouts -- outdoor filter', {
    workoutFilters: [ACTIVITY, param('WORKOUT_TYPE', 'OUTDOOR')],
  }),
  toBrowsePage('Navigate to browse page interactive workouts', {
    workoutFilters: [param('CONTENT_TYPE', 'AI_WORKOUT')],
  }),
  toBrowsePage('Navigate to browse page workouts -- cardio filter, w/ modal auto-open', {
    workoutFilters: [ACTIVITY, param('WORKOUT_TYPE', 'CARDIO')],
    showFilterModalOnStart: true,
  }),
  toBrowsePage('Navigate to Browse Page Recipes', {
    recipeFilters: [param('MEAL_TYPE', 'BREAKFAST')],
  }),
  {
    testID: 'savedListIndex',
    title: 'Go to Saved List index',
    act: () => navigate('MyLabsSavedListIndex'),
  },
  {
    testID: 'sleepDomainDetailPage',
    title: 'Go to DomainDetailPage (with SleepSingles)',
    // The card is written out here instead of being looked up, so this entry doesn't load the
    // catalog first, unlike the plan card demo.
    act: () =>
      launchDetailsPage(
        {
          contentId: SAMPLE_IDS.sleepSingle,
          contentType: 'SLEEP_SINGLE',
          revisionId: 'revision-id',
        },
        'LabsDebugPage',
      ),
  },
];

/**
 * The path is appended as it stands, so it must be empty or begin with a slash: "/sleep" gives
 * /deeplink/v1/discover/sleep, and an empty one gives the landing page.
 */
const toLink = (testID: string, place: string, path: string): DebugButton => ({
  testID,
  title: `Navigate to ${place}`,
  // The host is read at the press, not when the list is built.
  act: () =>
    handleDeepLinkingUrl(
      `https://${buildSettings.get('deepLinksHost')}/deeplink/v1/discover${path}`,
    ),
});

/**
 * Query values are inserted without encoding, which works because the sample ids consist of
 * letters and hyphens. An id with other characters would have to be encoded first.
 */
export const deepLinkButtons: readonly DebugButton[] = [
  toLink('domainPageDiscover', 'the Discover landing page', ''),
  toLink('programBrowsePageActivity', 'Activity Programs Browse Page', '/fitness'),
  toLink('programBrowsePageSleep', 'Sleep Programs Browse Page', '/sleep'),
  toLink('programBrowsePageNutrition', 'Nutrition Programs Browse Page', '/nutrition'),
  toLink('programBrowsePageMindfulness', 'Mindfulness Programs Browse Page', '/mindfulness'),
  toLink('programBrowsePageTone', 'Tone Programs Browse Page', '/tone'),
  toLink('workoutsBrowsePage', 'Workouts Browse Page', '/workouts'),
  toLink('recipesBrowsePage', 'Recipes Browse Page', '/recipes'),
  toLink(
    'detailPagePrograms',
    'Programs Detail Page',
    `/programs/view?catalogExperimentId=${SAMPLE_IDS.program}`,
  ),
  toLink(
    'detailPageWorkouts',
    'Workouts Detail Page',
    `/workouts/view?contentId=${SAMPLE_IDS.workout}`,
  ),
  toLink(
    'detailPageRecipes',
    'Recipes Detail Page',
    `/recipes/view?contentId=${SAMPLE_IDS.recipe}`,
  ),
];
