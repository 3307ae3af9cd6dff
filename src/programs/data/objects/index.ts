export {
  bookmarksContentCarouselsDao,
  browseMindfulnessSinglesDao,
  browseProgramsDao,
  browseRecipesDao,
  browseSleepSinglesDao,
  browseWorkoutsDao,
  contentCarouselsDao,
  relatedLabsDao,
} from './catalogPages';
export type { LabDao, PageLoad } from './LabDao';
export { loadDao, type LabDaoName } from './loadDao';
export {
  activeExperimentsDao,
  activeProgramComponentsDao,
  completedExperimentsDao,
  completedHealthSessionsDao,
  completedProgramComponentsDao,
} from './managed';
export {
  deleteExperimentAdherenceReminderSettings,
  setExperimentAdherenceReminderSettings,
} from './reminderSettings';
export { noteBookmark, resetBookmarksFromCards } from './bookmarks';
export { didViewResult, updateResultsViewed } from './viewedResults';
