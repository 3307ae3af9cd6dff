export { noteBookmark, resetBookmarksFromCards } from './bookmarks';
export {
  checkInWorkoutPages,
  interactiveWorkoutPages,
  programPages,
  recipePages,
  workoutPages,
  type ContentPageDao,
} from './contentPages';
export type { PageLoad } from './createCatalogPageDao';
export {
  activeExperimentsDao,
  activeProgramComponentsDao,
  completedExperimentsDao,
  completedHealthSessionsDao,
  completedProgramComponentsDao,
} from './experiments';
export { statumCacheTtlMillis } from './freshness';
export { isWAIEnabledDao } from './isWAIEnabled';
export { loadDao } from './loadDao';
export { log, withoutWaiting } from './log';
export {
  deleteExperimentAdherenceReminderSettings,
  loadReminderSettings,
  setExperimentAdherenceReminderSettings,
} from './reminderSettings';
export { cacheLabState, emptyCache, whenRestored } from './restoring';
export { didViewResult, getViewedResults, updateResultsViewed } from './viewedResults';
