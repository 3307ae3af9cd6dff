export { NotBuiltYet as default } from '#camera-workouts/views';
