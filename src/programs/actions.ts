import type {
  AdherenceReminderSettings,
  Bookmarks,
  BrowsePageConfigs,
  CatalogCard,
  FilterSet,
  HealthSessionInstance,
  LabDomainState,
  ProgramComponentsById,
  UserExperimentWrapper,
  WAIStatus,
} from '#programs/base';

const clearLabDomainState = () =>
  ({ type: 'CLEAR_LAB_DOMAIN_STATE', payload: { lifetime: {} } }) as const;

// Programs that the person follows or has followed.

const updateActiveUserExperimentWrappers = (wrappers: readonly UserExperimentWrapper[]) =>
  ({ type: 'LAB_ACTIVE_EXPERIMENTS_LOADED', payload: { wrappers } }) as const;

/** Replaces the record of the same instance. If it's no longer in the list, nothing changes. */
const updateActiveUserExperimentWrapper = (wrapper: UserExperimentWrapper) =>
  ({ type: 'LAB_ACTIVE_EXPERIMENT_CHANGED', payload: { wrapper } }) as const;

const updateCompletedUserExperimentWrappers = (wrappers: readonly UserExperimentWrapper[]) =>
  ({ type: 'LAB_COMPLETED_EXPERIMENTS_LOADED', payload: { wrappers } }) as const;

/** Replaces the record of the same instance. */
const updateCompletedUserExperimentWrapper = (wrapper: UserExperimentWrapper) =>
  ({ type: 'LAB_COMPLETED_EXPERIMENT_CHANGED', payload: { wrapper } }) as const;

const updateActiveProgramComponents = (components: ProgramComponentsById) =>
  ({ type: 'LAB_ACTIVE_COMPONENTS_LOADED', payload: { components } }) as const;

const updateCompletedProgramComponents = (components: ProgramComponentsById) =>
  ({ type: 'LAB_COMPLETED_COMPONENTS_LOADED', payload: { components } }) as const;

/** Replaces the pages of those kinds that are given. */
const updateContentPages = (pages: Partial<LabDomainState['contentPages']>) =>
  ({ type: 'LAB_CONTENT_PAGES', payload: { pages } }) as const;

const updateCompletedHealthSessionInstances = (sessions: readonly HealthSessionInstance[]) =>
  ({ type: 'LAB_HEALTH_SESSIONS_LOADED', payload: { sessions } }) as const;

/** The reminders of all programs, by their instances' ids. */
const setAdherenceReminderSettings = (
  settings: Readonly<Record<string, AdherenceReminderSettings>>,
) => ({ type: 'LAB_REMINDERS_SET', payload: { settings } }) as const;

// Pages of the catalog, by their sets of filters. Each action replaces all of them.

const updateProgramsBrowsePageConfigs = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_PROGRAMS_PAGES', payload: { configs } }) as const;
const updateWorkoutsBrowsePageConfigs = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_WORKOUTS_PAGES', payload: { configs } }) as const;
const updateSleepSinglesBrowsePageConfigs = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_SLEEP_SINGLES_PAGES', payload: { configs } }) as const;
const updateMindfulnessSinglesBrowsePageConfigs = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_MINDFULNESS_SINGLES_PAGES', payload: { configs } }) as const;
const updateRecipesBrowsePageConfigs = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_RECIPES_PAGES', payload: { configs } }) as const;
const updateRelatedLabsConfigs = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_RELATED_PAGES', payload: { configs } }) as const;
const updateContentCarousels = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_CAROUSELS', payload: { configs } }) as const;
const updateBookmarksContentCarousels = (configs: BrowsePageConfigs) =>
  ({ type: 'LAB_BOOKMARKS_CAROUSELS', payload: { configs } }) as const;

const updateSavedCards = (cards: readonly CatalogCard[]) =>
  ({ type: 'LAB_SAVED_CARDS_LOADED', payload: { cards } }) as const;

// The filters that each list has at present.

const updateProgramsBrowsePageQueryParams = (filters: FilterSet) =>
  ({ type: 'LAB_PROGRAMS_FILTERS', payload: { filters } }) as const;
const updateWorkoutsBrowsePageQueryParams = (filters: FilterSet) =>
  ({ type: 'LAB_WORKOUTS_FILTERS', payload: { filters } }) as const;
const updateSleepSinglesBrowsePageQueryParams = (filters: FilterSet) =>
  ({ type: 'LAB_SLEEP_SINGLES_FILTERS', payload: { filters } }) as const;
const updateMindfulnessSinglesBrowsePageQueryParams = (filters: FilterSet) =>
  ({ type: 'LAB_MINDFULNESS_SINGLES_FILTERS', payload: { filters } }) as const;
const updateRecipesBrowsePageQueryParams = (filters: FilterSet) =>
  ({ type: 'LAB_RECIPES_FILTERS', payload: { filters } }) as const;

const resetBookmarks = (bookmarks: Bookmarks) =>
  ({ type: 'LAB_BOOKMARKS_RESET', payload: { bookmarks } }) as const;

const updateWAICohortixStatus = (status: WAIStatus) =>
  ({ type: 'LAB_WAI_STATUS', payload: { status } }) as const;

const setLabImageIdsToSrc = (addresses: ReadonlyMap<string, string>) =>
  ({ type: 'LAB_IMAGES_FOUND', payload: { addresses } }) as const;

export const labActionCreators = {
  clearLabDomainState,
  updateActiveUserExperimentWrappers,
  updateActiveUserExperimentWrapper,
  updateCompletedUserExperimentWrappers,
  updateCompletedUserExperimentWrapper,
  updateActiveProgramComponents,
  updateCompletedProgramComponents,
  updateContentPages,
  updateCompletedHealthSessionInstances,
  setAdherenceReminderSettings,
  updateProgramsBrowsePageConfigs,
  updateWorkoutsBrowsePageConfigs,
  updateSleepSinglesBrowsePageConfigs,
  updateMindfulnessSinglesBrowsePageConfigs,
  updateRecipesBrowsePageConfigs,
  updateRelatedLabsConfigs,
  updateContentCarousels,
  updateBookmarksContentCarousels,
  updateSavedCards,
  updateProgramsBrowsePageQueryParams,
  updateWorkoutsBrowsePageQueryParams,
  updateSleepSinglesBrowsePageQueryParams,
  updateMindfulnessSinglesBrowsePageQueryParams,
  updateRecipesBrowsePageQueryParams,
  resetBookmarks,
  updateWAICohortixStatus,
  setLabImageIdsToSrc,
};
