import { dispatch, getActionCreators } from '#core/store';
import { Domain } from '#platform/catalog';
import type { BrowsePageConfigs, FilterSet, LabDomainState } from '#programs/base';
import type { BrowseContentKey } from '#programs/data';

interface ContentTypeBrowseSettings {
  /** The object that loads these pages into the slice. */
  daoName:
    | 'browseProgramsDao'
    | 'browseWorkoutsDao'
    | 'browseRecipesDao'
    | 'browseSleepSinglesDao'
    | 'browseMindfulnessSinglesDao';
  /** The domain of all these contents. Programs can be of any. */
  domain?: Domain;
  queryParamsSelector: (labDomain: LabDomainState) => FilterSet;
  queryParamsDispatcher: (filters: FilterSet) => void;
  configsSelector: (labDomain: LabDomainState) => BrowsePageConfigs;
  configsDispatcher: (configs: BrowsePageConfigs) => void;
}

/** The kinds of content, in the order in which their pages are loaded. */
export const BROWSE_CONTENT_KEYS: readonly BrowseContentKey[] = [
  'WORKOUTS',
  'PROGRAMS',
  'RECIPES',
  'SLEEP_SINGLES',
  'MINDFULNESS_SINGLES',
];

export const contentTypeBrowseSettings: Record<BrowseContentKey, ContentTypeBrowseSettings> = {
  WORKOUTS: {
    daoName: 'browseWorkoutsDao',
    domain: Domain.ACTIVITY,
    queryParamsSelector: (lab) => lab.workoutsBrowsePageQueryParams,
    queryParamsDispatcher: (all) =>
      dispatch(getActionCreators().updateWorkoutsBrowsePageQueryParams(all)),
    configsSelector: (lab) => lab.workoutsBrowsePageConfigs,
    configsDispatcher: (all) => dispatch(getActionCreators().updateWorkoutsBrowsePageConfigs(all)),
  },
  PROGRAMS: {
    daoName: 'browseProgramsDao',
    queryParamsSelector: (lab) => lab.programsBrowsePageQueryParams,
    queryParamsDispatcher: (all) =>
      dispatch(getActionCreators().updateProgramsBrowsePageQueryParams(all)),
    configsSelector: (lab) => lab.programsBrowsePageConfigs,
    configsDispatcher: (all) => dispatch(getActionCreators().updateProgramsBrowsePageConfigs(all)),
  },
  RECIPES: {
    daoName: 'browseRecipesDao',
    domain: Domain.NUTRITION,
    queryParamsSelector: (lab) => lab.recipesBrowsePageQueryParams,
    queryParamsDispatcher: (all) =>
      dispatch(getActionCreators().updateRecipesBrowsePageQueryParams(all)),
    configsSelector: (lab) => lab.recipesBrowsePageConfigs,
    configsDispatcher: (all) => dispatch(getActionCreators().updateRecipesBrowsePageConfigs(all)),
  },
  SLEEP_SINGLES: {
    daoName: 'browseSleepSinglesDao',
    domain: Domain.SLEEP,
    queryParamsSelector: (lab) => lab.sleepSinglesBrowsePageQueryParams,
    queryParamsDispatcher: (all) =>
      dispatch(getActionCreators().updateSleepSinglesBrowsePageQueryParams(all)),
    configsSelector: (lab) => lab.sleepSinglesBrowsePageConfigs,
    configsDispatcher: (all) =>
      dispatch(getActionCreators().updateSleepSinglesBrowsePageConfigs(all)),
  },
  MINDFULNESS_SINGLES: {
    daoName: 'browseMindfulnessSinglesDao',
    domain: Domain.MINDFULNESS,
    queryParamsSelector: (lab) => lab.mindfulnessSinglesBrowsePageQueryParams,
    queryParamsDispatcher: (all) =>
      dispatch(getActionCreators().updateMindfulnessSinglesBrowsePageQueryParams(all)),
    configsSelector: (lab) => lab.mindfulnessSinglesBrowsePageConfigs,
    configsDispatcher: (all) =>
      dispatch(getActionCreators().updateMindfulnessSinglesBrowsePageConfigs(all)),
  },
};

/** Finds the programs' domain. Without one among the filters, the page has featured contents. */
function extractDomainFromFilterParamsForPrograms(filters: FilterSet): Domain {
  const named = filters.find(({ type }) => type === 'Domain')?.value;
  return Object.values(Domain).find((domain) => domain === named) ?? Domain.FEATURED;
}

/** Finds the domain of the contents for these filters. */
export const getDomain = (contentKey: BrowseContentKey, filters: FilterSet): Domain =>
  contentTypeBrowseSettings[contentKey].domain ?? extractDomainFromFilterParamsForPrograms(filters);
