// For all other domains. This file loads neither the programs' data nor their cards.

export {
  fetchHealthSessionInstances,
  type HealthSessionInstance,
} from './fetchHealthSessionInstances';
export { loadCustomContent } from './loadCustomContent';
export { RelatedLabsWidget } from './RelatedLabsWidget';
export { updateLabsForManualSession } from './updateLabsForManualSession';
export {
  setWorkoutClient,
  WorkoutClient,
  type ActivitySessionDetailComponents,
} from './WorkoutClient';
export {
  getCarouselDataFromRelatedLabsConfig,
  LabImage,
  launchDetailsPage,
  type WorkoutEventCallbacks,
} from '#programs/base';
