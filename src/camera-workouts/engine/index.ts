// Takes a workout from stage to stage.
export { FlowDirector } from './director/FlowDirector';
export { useWorkoutEntry, useWorkoutPage } from './director/useWorkoutPage';
export type { WorkoutStart } from './director/WorkoutStart';
