// Leads a workout from stage to stage.
export {
  FlowDirector,
  type WorkoutRun,
  type WorkoutServices,
  type WorkoutStart,
} from './director/FlowDirector';
