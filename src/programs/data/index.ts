export {
  changeLabsPerson,
  completeHealthSession,
  deleteLabs,
  forgetLabs,
  registerPromiseWaitingOnUIUpdateListener,
  startLabs,
  toggleSkipPrefetch,
  updateAfterSync,
} from './start';
export {
  activeExperimentsDao,
  activeProgramComponentsDao,
  checkInWorkoutPages,
  completedExperimentsDao,
  completedHealthSessionsDao,
  completedProgramComponentsDao,
  deleteExperimentAdherenceReminderSettings,
  getViewedResults,
  interactiveWorkoutPages,
  isWAIEnabledDao,
  loadDao,
  noteBookmark,
  programPages,
  recipePages,
  resetBookmarksFromCards,
  setExperimentAdherenceReminderSettings,
  statumCacheTtlMillis,
  workoutPages,
  type ContentPageDao,
} from './objects';
export { removeAllExperimentReminders } from './reminders';
export * from './rules';
export * from './services';
