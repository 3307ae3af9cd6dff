// What the movements of a camera workout are called, and where their form errors stand.
export { ERROR_TO_DISPLAY_NAME } from './errorNames';
export { EXERCISE_TO_ERROR_INPUT } from './errorFields';
export { MOVEMENT_TYPE_TO_DISPLAY_NAME } from './movementNames';
