import { Record } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';
import type { LabDomainFields, LabDomainState, UserExperimentWrapper } from '#programs/base';

import type { labActionCreators } from './actions';

const createLabDomainState = Record<LabDomainFields>({
  lifetime: {},

  activeUserExperimentWrappers: undefined,
  completedUserExperimentWrappers: undefined,
  completedHealthSessionInstances: undefined,
  activeProgramContentIdsToProgramComponents: {},
  completedProgramContentIdsToProgramComponents: {},
  contentPages: {
    programs: [],
    recipes: [],
    workouts: [],
    interactiveWorkouts: [],
    checkInWorkouts: [],
  },
  adherenceReminderSettings: undefined,

  programsBrowsePageConfigs: new Map(),
  workoutsBrowsePageConfigs: new Map(),
  sleepSinglesBrowsePageConfigs: new Map(),
  mindfulnessSinglesBrowsePageConfigs: new Map(),
  recipesBrowsePageConfigs: new Map(),
  relatedLabsConfigs: new Map(),
  contentCarousels: new Map(),
  bookmarksContentCarousels: new Map(),
  savedCards: undefined,

  programsBrowsePageQueryParams: [],
  workoutsBrowsePageQueryParams: [{ type: 'Domain', value: 'ACTIVITY' }],
  sleepSinglesBrowsePageQueryParams: [],
  mindfulnessSinglesBrowsePageQueryParams: [],
  recipesBrowsePageQueryParams: [],

  bookmarks: {},
  isWAIEnabled: { isEnabled: false, lastSyncEpochMillis: 0 },
  labImageIdsToSrc: new Map(),
});

function replaceInstance(
  wrappers: readonly UserExperimentWrapper[] | undefined,
  changed: UserExperimentWrapper,
) {
  const { experimentInstanceId } = changed.userExperimentInstance;
  return wrappers?.map((wrapper) =>
    wrapper.userExperimentInstance.experimentInstanceId === experimentInstanceId
      ? changed
      : wrapper,
  );
}

type LabActionCreators = typeof labActionCreators;

const handlers: ActionHandlers<LabDomainState, ActionOf<LabActionCreators>> = {
  CLEAR_LAB_DOMAIN_STATE: (_, { payload }) => createLabDomainState(payload),

  LAB_ACTIVE_EXPERIMENTS_LOADED: (state, { payload }) =>
    state.set('activeUserExperimentWrappers', payload.wrappers),
  LAB_ACTIVE_EXPERIMENT_CHANGED: (state, { payload }) =>
    state.update('activeUserExperimentWrappers', (held) => replaceInstance(held, payload.wrapper)),
  LAB_COMPLETED_EXPERIMENTS_LOADED: (state, { payload }) =>
    state.set('completedUserExperimentWrappers', payload.wrappers),
  LAB_COMPLETED_EXPERIMENT_CHANGED: (state, { payload }) =>
    state.update('completedUserExperimentWrappers', (held) =>
      replaceInstance(held, payload.wrapper),
    ),

  LAB_ACTIVE_COMPONENTS_LOADED: (state, { payload }) =>
    state.set('activeProgramContentIdsToProgramComponents', payload.components),
  LAB_COMPLETED_COMPONENTS_LOADED: (state, { payload }) =>
    state.set('completedProgramContentIdsToProgramComponents', payload.components),
  LAB_CONTENT_PAGES: (state, { payload }) =>
    state.update('contentPages', (held) => ({ ...held, ...payload.pages })),
  LAB_HEALTH_SESSIONS_LOADED: (state, { payload }) =>
    state.set('completedHealthSessionInstances', payload.sessions),

  LAB_REMINDERS_SET: (state, { payload }) =>
    state.set('adherenceReminderSettings', payload.settings),

  LAB_PROGRAMS_PAGES: (state, { payload }) =>
    state.set('programsBrowsePageConfigs', payload.configs),
  LAB_WORKOUTS_PAGES: (state, { payload }) =>
    state.set('workoutsBrowsePageConfigs', payload.configs),
  LAB_SLEEP_SINGLES_PAGES: (state, { payload }) =>
    state.set('sleepSinglesBrowsePageConfigs', payload.configs),
  LAB_MINDFULNESS_SINGLES_PAGES: (state, { payload }) =>
    state.set('mindfulnessSinglesBrowsePageConfigs', payload.configs),
  LAB_RECIPES_PAGES: (state, { payload }) => state.set('recipesBrowsePageConfigs', payload.configs),
  LAB_RELATED_PAGES: (state, { payload }) => state.set('relatedLabsConfigs', payload.configs),
  LAB_CAROUSELS: (state, { payload }) => state.set('contentCarousels', payload.configs),
  LAB_BOOKMARKS_CAROUSELS: (state, { payload }) =>
    state.set('bookmarksContentCarousels', payload.configs),
  LAB_SAVED_CARDS_LOADED: (state, { payload }) => state.set('savedCards', payload.cards),

  LAB_PROGRAMS_FILTERS: (state, { payload }) =>
    state.set('programsBrowsePageQueryParams', payload.filters),
  LAB_WORKOUTS_FILTERS: (state, { payload }) =>
    state.set('workoutsBrowsePageQueryParams', payload.filters),
  LAB_SLEEP_SINGLES_FILTERS: (state, { payload }) =>
    state.set('sleepSinglesBrowsePageQueryParams', payload.filters),
  LAB_MINDFULNESS_SINGLES_FILTERS: (state, { payload }) =>
    state.set('mindfulnessSinglesBrowsePageQueryParams', payload.filters),
  LAB_RECIPES_FILTERS: (state, { payload }) =>
    state.set('recipesBrowsePageQueryParams', payload.filters),

  LAB_BOOKMARKS_RESET: (state, { payload }) => state.set('bookmarks', payload.bookmarks),
  LAB_WAI_STATUS: (state, { payload }) => state.set('isWAIEnabled', payload.status),
  LAB_IMAGES_FOUND: (state, { payload }) =>
    state.update('labImageIdsToSrc', (held) => new Map([...payload.addresses, ...held])),
};

export const { reducer: labReducer, shouldHandleAction } = createSliceReducer(
  createLabDomainState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    labDomain: LabDomainState;
  }
  interface DomainActionCreators extends LabActionCreators {}
}
