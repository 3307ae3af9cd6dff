// Leads a workout from stage to stage.
export { FlowDirector } from './director/FlowDirector';
export type { WorkoutRun } from './director/createWorkoutRun';
export type { WorkoutServices } from './director/createWorkoutServices';
export type { WorkoutStart } from './director/WorkoutStart';
