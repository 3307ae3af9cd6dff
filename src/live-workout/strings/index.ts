export { liveWorkoutLocalization, type LiveWorkoutStringKey } from './liveWorkoutLocalization';
