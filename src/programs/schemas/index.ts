// The answers of the programs' services, as they are read where they enter.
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
