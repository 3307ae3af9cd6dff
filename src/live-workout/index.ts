export { singletonLiveWorkoutApiManager, whenWorkoutStored } from '#live-workout/engine';
