// For the screens.
export {
  CohortixConfigContext,
  CohortixConfigProvider,
  useCohortixTreatmentEnrolled,
  useIsPinnedFitnessContentCohortixEnabled,
} from './CohortixConfigContext';
export { PinnedMetricCardConfigCohortixKey } from './cohortixInfos';
export { RivuzeHomePageCohortixTreatments } from './CohortixInfo';
export { isPinnedFitnessContentCohortixEnabled } from './pinnedFitnessContent';

// For experiments of other rooms.
export { CohortixTreatmentRetriever } from './CohortixTreatmentRetriever';
export { LaunchCohortixInfoFactory, StandardCohortixInfoFactory } from './infoFactories';

// For the home page's manifest and its developer pages.
export { cohortixProvider, COHORTIX_TREATMENT_CACHE_KEY } from './cohortixProvider';
