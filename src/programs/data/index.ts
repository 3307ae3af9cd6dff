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
  completedExperimentsDao,
  completedHealthSessionsDao,
  completedProgramComponentsDao,
  deleteExperimentAdherenceReminderSettings,
  getViewedResults,
  isWAIEnabledDao,
  keepProgramPage,
  loadDao,
  noteBookmark,
  resetBookmarksFromCards,
  setExperimentAdherenceReminderSettings,
  statumCacheTtlMillis,
} from './objects';
export { removeAllExperimentReminders } from './reminders';
export * from './rules';
export * from './services';
