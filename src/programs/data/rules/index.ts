export { transformContentToBrowseCards } from './browseCards';
export { countAllDone, countDays, countSegmentDays } from './countDays';
export {
  ACTIVE_EXPERIMENT_LIMIT,
  convertAdherenceStateToBoolean,
  convertDurationToDays,
  currentDayAdherenceState,
  findAdherenceDay,
  getAllAdherenceDays,
  getCurrentAdherenceDay,
  getExperimentProgress,
  isMultiSegmentAdherence,
  type ExperimentProgress,
} from './days';
export {
  convertFilterSectionToFilterParams,
  countFilters,
  filterParamsFor,
  findToggleFilterIndex,
  getBaseFilterParams,
  getFilterButtonLists,
  SELECT_ALL_FILTER_BUTTON_ID,
  type BrowseContentKey,
} from './filters';
export {
  getAdherenceActionText,
  MEDIA_ADHERENCE_LIMIT,
  shouldAdhereToMediaBasedProgram,
} from './howDaysAreMarked';
export {
  parseResultsData,
  type DayValue,
  type MetricData,
  type ParsedResults,
} from './parseResultsData';
export {
  loadCustomContent,
  loadRelatedLabs,
  loadRelatedLabsWithFilter,
  refreshHompageFeaturedCarousels,
} from './relatedContent';
export {
  isReportRecent,
  shouldShowAdherenceBottomSheet,
  shouldShowCelebrationBottomSheet,
  shouldShowEditAdherenceButton,
  VIEW_REPORT_LIMIT_DAYS,
} from './resultSheets';
export {
  activeAndCompletedUserExperimentsSelector,
  completedExperimentsSelector,
  getDisplayableActiveUserExperimentCount,
  successfulCompletedDomainCountsSelector,
  successfullyCompletedExperimentsSelector,
  successfulSinglesCompletedContentCountForTypesSelector,
  unsuccessfullyCompletedExperiments,
  withdrawnUserExperimentsSelector,
  type DomainCounts,
} from './selectors';
export {
  refreshActiveLabsForManualSession,
  refreshLabsForLastNight,
  updateRecentCompletedLabs,
} from './refreshes';
export {
  convertToValidLocalUnit,
  KILOMETERS_PER_MILE,
  UNIT_SYSTEM,
  type UnitSystem,
} from './units';
export { updateAdherenceForDay } from './updateAdherenceForDay';
