import type { DeepLinkEntry, DeepLinkMap } from './DeepLinkMap';
import type { LinkQuery } from './parseLink';

const BROWSE_PAGE = ['Lab', 'MyLabsBrowsePageWrapper'];
const CONTENT_ARGUMENTS = { contentId: 'required', contentVersion: 'optional' } as const;

function convertQueryStringToFilterParams(query: LinkQuery) {
  return Object.entries(query).flatMap(([type, values = []]) =>
    (typeof values === 'string' ? values.split(',') : values).map((value) => ({ type, value })),
  );
}

function programsOf(domain: string): DeepLinkEntry {
  return {
    navigationScreens: BROWSE_PAGE,
    argumentParser: () => ({
      programFilters: [{ type: 'Domain', value: domain }],
      workoutFilters: null,
      recipeFilters: null,
    }),
  };
}

export const coreDeepLinkMap: DeepLinkMap = {
  feed: { navigationScreens: ['Feed', 'FeedPageRoute'] },

  data: { navigationScreens: ['Hub', 'HubPageRoute'] },
  'data/activity': { navigationScreens: ['Hub', 'ActivityPage'] },
  'data/sleep': { navigationScreens: ['Hub', 'SleepLandingPage'] },
  'data/body': { navigationScreens: ['Hub', 'VBCResultPageNavigationWrapper'] },
  'data/nutrition': { navigationScreens: ['Hub', 'MealPlanPage'] },

  discover: { navigationScreens: BROWSE_PAGE },
  'discover/fitness': programsOf('ACTIVITY'),
  'discover/sleep': programsOf('SLEEP'),
  'discover/nutrition': programsOf('NUTRITION'),
  'discover/mindfulness': programsOf('MINDFULNESS'),
  'discover/tone': programsOf('TONE'),
  'discover/workouts': {
    navigationScreens: BROWSE_PAGE,
    argumentParser: (query) => ({ workoutFilters: convertQueryStringToFilterParams(query) }),
  },
  'discover/recipes': {
    navigationScreens: BROWSE_PAGE,
    argumentParser: (query) => ({
      recipeFilters: convertQueryStringToFilterParams(query),
      workoutFilters: null,
      programFilters: null,
    }),
  },
  'discover/workouts/view': {
    navigationScreens: ['Lab', 'MyLabsWorkoutDetailPage'],
    argumentTypes: CONTENT_ARGUMENTS,
  },
  'discover/programs/view': {
    navigationScreens: ['Lab', 'MyLabsExperimentDetailPage'],
    argumentTypes: {
      catalogExperimentId: 'required',
      revisionId: 'optional',
      userExperimentId: 'optional',
    },
  },
  'discover/recipes/view': {
    navigationScreens: ['Lab', 'MyLabsRecipeDetailPage'],
    argumentTypes: CONTENT_ARGUMENTS,
  },

  'live/tone': { navigationScreens: ['Live', 'VBMLiveSentiment'] },
};
