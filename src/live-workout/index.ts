export {
  discardLiveWorkout,
  singletonLiveWorkoutApiManager,
  whenWorkoutStored,
} from '#live-workout/engine';
