// Leads a workout from stage to stage.
export { FlowDirector } from './director/FlowDirector';
export type { WorkoutStart } from './director/WorkoutStart';
