// Schemas with which the answers of the programs' services are read.
export { BrowsePage, SavedListPage } from './browsePages';
export { Id, ProgramComponents, ProgramComponentsById } from './content';
export {
  ActivitySessionDetailPage,
  CameraWorkoutDetailPage,
  ProgramDetailComponents,
  RecipeDetailPage,
  WorkoutDetailPage,
} from './detailPages';
export {
  Adherence,
  Results,
  UserExperimentInstance,
  UserExperiments,
  UserExperimentWrapper,
} from './experiments';
export { HealthSessionInstance, HealthSessionInstances } from './healthSessions';
export { readableRecordOf } from './readableRecordOf';
