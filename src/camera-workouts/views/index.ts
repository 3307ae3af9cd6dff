// What the screens of camera workouts share.
export { NotBuiltYet } from './NotBuiltYet';
