import { dispatch, getActionCreators } from '#core/store';
import { Domain } from '#platform/catalog';
import type { BrowsePageConfigs, FilterSet, LabDomainState } from '#programs/base';
import type { BrowseContentKey } from '#programs/data';

interface ContentTypeBrowseSettings {
  /** Loads its pages into the slice. */
  daoName:
    | 'browseProgramsDao'
    | 'browseWorkoutsDao'
    | 'browseRecipesDao'
    | 'browseSleepSinglesDao'
    | 'browseMindfulnessSinglesDao';
  /** All that it has belongs to this one. Programs are of any. */
  domain?: Domain;
  getFilters: (labDomain: LabDomainState) => FilterSet;
  setFilters: (filters: FilterSet) => void;
  getConfigs: (labDomain: LabDomainState) => BrowsePageConfigs;
  setConfigs: (configs: BrowsePageConfigs) => void;
}

/** In the order in which their pages are asked for. */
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
    getFilters: (lab) => lab.workoutsBrowsePageQueryParams,
    setFilters: (all) => dispatch(getActionCreators().updateWorkoutsBrowsePageQueryParams(all)),
    getConfigs: (lab) => lab.workoutsBrowsePageConfigs,
    setConfigs: (all) => dispatch(getActionCreators().updateWorkoutsBrowsePageConfigs(all)),
  },
  PROGRAMS: {
    daoName: 'browseProgramsDao',
    getFilters: (lab) => lab.programsBrowsePageQueryParams,
    setFilters: (all) => dispatch(getActionCreators().updateProgramsBrowsePageQueryParams(all)),
    getConfigs: (lab) => lab.programsBrowsePageConfigs,
    setConfigs: (all) => dispatch(getActionCreators().updateProgramsBrowsePageConfigs(all)),
  },
  RECIPES: {
    daoName: 'browseRecipesDao',
    domain: Domain.NUTRITION,
    getFilters: (lab) => lab.recipesBrowsePageQueryParams,
    setFilters: (all) => dispatch(getActionCreators().updateRecipesBrowsePageQueryParams(all)),
    getConfigs: (lab) => lab.recipesBrowsePageConfigs,
    setConfigs: (all) => dispatch(getActionCreators().updateRecipesBrowsePageConfigs(all)),
  },
  SLEEP_SINGLES: {
    daoName: 'browseSleepSinglesDao',
    domain: Domain.SLEEP,
    getFilters: (lab) => lab.sleepSinglesBrowsePageQueryParams,
    setFilters: (all) => dispatch(getActionCreators().updateSleepSinglesBrowsePageQueryParams(all)),
    getConfigs: (lab) => lab.sleepSinglesBrowsePageConfigs,
    setConfigs: (all) => dispatch(getActionCreators().updateSleepSinglesBrowsePageConfigs(all)),
  },
  MINDFULNESS_SINGLES: {
    daoName: 'browseMindfulnessSinglesDao',
    domain: Domain.MINDFULNESS,
    getFilters: (lab) => lab.mindfulnessSinglesBrowsePageQueryParams,
    setFilters: (all) =>
      dispatch(getActionCreators().updateMindfulnessSinglesBrowsePageQueryParams(all)),
    getConfigs: (lab) => lab.mindfulnessSinglesBrowsePageConfigs,
    setConfigs: (all) =>
      dispatch(getActionCreators().updateMindfulnessSinglesBrowsePageConfigs(all)),
  },
};

/** Without a domain among the filters, the programs' page is the one of featured contents. */
function extractDomainFromFilterParamsForPrograms(filters: FilterSet): Domain {
  const named = filters.find(({ type }) => type === 'Domain')?.value;
  return Object.values(Domain).find((domain) => domain === named) ?? Domain.FEATURED;
}

/** Whose contents these filters find. */
export const getDomain = (contentKey: BrowseContentKey, filters: FilterSet): Domain =>
  contentTypeBrowseSettings[contentKey].domain ?? extractDomainFromFilterParamsForPrograms(filters);
