export {
  fetchHealthSessionInstances,
  type HealthSessionInstance,
} from './fetchHealthSessionInstances';
export { RelatedLabsWidget } from './RelatedLabsWidget';
export { updateLabsForManualSession } from './updateLabsForManualSession';
export {
  setWorkoutClient,
  WorkoutClient,
  type ActivitySessionDetailComponents,
} from './WorkoutClient';
