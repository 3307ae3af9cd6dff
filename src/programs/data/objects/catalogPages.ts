import { dispatch, getActionCreators } from '#core/store';
import type { LabDomainState } from '#programs/base';

import {
  getBookmarksContentCarouselMAP,
  getContentCarouselMAP,
  getMindfulnessSingleBrowsePageMAP,
  getProgramsBrowsePageMAP,
  getRecipeBrowsePageMAP,
  getRelatedLabsMAP,
  getSleepSingleBrowsePageMAP,
  getWorkoutBrowsePageMAP,
  programsWAIBrowseSchemaVersion,
  workoutWAIBrowseSchemaVersion,
} from '../services';
import { createCatalogPageDao } from './createCatalogPageDao';

/**
 * The cache's version. Pages with camera workouts have another one, as neither kind can replace the
 * other.
 */
const versionWithCamera = ({ isWAIEnabled }: LabDomainState) => (isWAIEnabled.isEnabled ? 3 : 1);

export const browseProgramsDao = createCatalogPageDao({
  daoId: 'browseProgramsDao',
  cacheKey: 'browsePrograms',
  getCacheVersion: versionWithCamera,
  loadPage: (callerId, request, { isWAIEnabled }) =>
    getProgramsBrowsePageMAP(
      callerId,
      request,
      isWAIEnabled.isEnabled ? programsWAIBrowseSchemaVersion : undefined,
    ),
  getConfigs: (labDomain) => labDomain.programsBrowsePageConfigs,
  setConfigs: (configs) => dispatch(getActionCreators().updateProgramsBrowsePageConfigs(configs)),
  getShownFilters: (labDomain) => labDomain.programsBrowsePageQueryParams,
});

export const browseWorkoutsDao = createCatalogPageDao({
  daoId: 'browseWorkoutsDao',
  cacheKey: 'browseWorkouts',
  getCacheVersion: versionWithCamera,
  // The domain is left out, as all workouts have the same one and the catalog has no such filter
  // for them.
  loadPage: (callerId, { filterParams, ...request }, { isWAIEnabled }) =>
    getWorkoutBrowsePageMAP(
      callerId,
      { ...request, filterParams: filterParams.filter(({ type }) => type !== 'Domain') },
      isWAIEnabled.isEnabled ? workoutWAIBrowseSchemaVersion : undefined,
    ),
  getConfigs: (labDomain) => labDomain.workoutsBrowsePageConfigs,
  setConfigs: (configs) => dispatch(getActionCreators().updateWorkoutsBrowsePageConfigs(configs)),
  getShownFilters: (labDomain) => labDomain.workoutsBrowsePageQueryParams,
});

export const browseSleepSinglesDao = createCatalogPageDao({
  daoId: 'browseSleepSinglesDao',
  cacheKey: 'browseSleepSingles',
  loadPage: (callerId, request) => getSleepSingleBrowsePageMAP(callerId, request),
  getConfigs: (labDomain) => labDomain.sleepSinglesBrowsePageConfigs,
  setConfigs: (configs) =>
    dispatch(getActionCreators().updateSleepSinglesBrowsePageConfigs(configs)),
  getShownFilters: (labDomain) => labDomain.sleepSinglesBrowsePageQueryParams,
});

export const browseMindfulnessSinglesDao = createCatalogPageDao({
  daoId: 'browseMindfulnessSinglesDao',
  cacheKey: 'browseMindfulnessSingles',
  loadPage: (callerId, request) => getMindfulnessSingleBrowsePageMAP(callerId, request),
  getConfigs: (labDomain) => labDomain.mindfulnessSinglesBrowsePageConfigs,
  setConfigs: (configs) =>
    dispatch(getActionCreators().updateMindfulnessSinglesBrowsePageConfigs(configs)),
  getShownFilters: (labDomain) => labDomain.mindfulnessSinglesBrowsePageQueryParams,
});

/** Nutrition's own lists use this too. */
export const browseRecipesDao = createCatalogPageDao({
  daoId: 'browseRecipesDao',
  cacheKey: 'browseRecipes',
  loadPage: (callerId, request) => getRecipeBrowsePageMAP(callerId, request),
  getConfigs: (labDomain) => labDomain.recipesBrowsePageConfigs,
  setConfigs: (configs) => dispatch(getActionCreators().updateRecipesBrowsePageConfigs(configs)),
  getShownFilters: (labDomain) => labDomain.recipesBrowsePageQueryParams,
});

export const relatedLabsDao = createCatalogPageDao({
  daoId: 'relatedLabsDao',
  cacheKey: 'relatedLabs',
  loadPage: (callerId, request) => getRelatedLabsMAP(callerId, request),
  getConfigs: (labDomain) => labDomain.relatedLabsConfigs,
  setConfigs: (configs) => dispatch(getActionCreators().updateRelatedLabsConfigs(configs)),
});

export const contentCarouselsDao = createCatalogPageDao({
  daoId: 'contentCarouselsDao',
  cacheKey: 'contentCarousels',
  loadPage: (callerId, request) => getContentCarouselMAP(callerId, request),
  getConfigs: (labDomain) => labDomain.contentCarousels,
  setConfigs: (configs) => dispatch(getActionCreators().updateContentCarousels(configs)),
});

export const bookmarksContentCarouselsDao = createCatalogPageDao({
  daoId: 'bookmarksContentCarouselsDao',
  cacheKey: 'bookmarksContentCarousels',
  loadPage: (callerId, request) => getBookmarksContentCarouselMAP(callerId, request),
  getConfigs: (labDomain) => labDomain.bookmarksContentCarousels,
  setConfigs: (configs) => dispatch(getActionCreators().updateBookmarksContentCarousels(configs)),
});
