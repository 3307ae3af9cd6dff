// How screens read the treatments of experiments.
export {
  CohortixConfigContext,
  CohortixConfigProvider,
  useCohortixTreatmentEnrolled,
  useIsPinnedFitnessContentCohortixEnabled,
} from './CohortixConfigContext';
export { PinnedMetricCardConfigCohortixKey } from './cohortixInfos';
export { RivuzeHomePageCohortixTreatments } from './CohortixInfo';
export { isPinnedFitnessContentCohortixEnabled } from './pinnedFitnessContent';

// How other rooms define experiments.
export { CohortixTreatmentRetriever } from './CohortixTreatmentRetriever';
export { LaunchCohortixInfoFactory, StandardCohortixInfoFactory } from './infoFactories';

// The loaded treatments, for the home page's manifest and its developer pages.
export { cohortixProvider, COHORTIX_TREATMENT_CACHE_KEY } from './cohortixProvider';
