import type { FitnessDisplayOptionsChange } from './displayOptions';

const setDisplayOptions = (displayOptions: FitnessDisplayOptionsChange) =>
  ({ type: 'FITNESS_SET_DISPLAY_OPTIONS', payload: { displayOptions } }) as const;

/** Sets options that take precedence in developers' builds. */
const setDebugDisplayOptions = (debugDisplayOptions: FitnessDisplayOptionsChange) =>
  ({ type: 'FITNESS_SET_DEBUG_DISPLAY_OPTIONS', payload: { debugDisplayOptions } }) as const;

const clearDebugDisplayOptions = () => ({ type: 'FITNESS_CLEAR_DEBUG_DISPLAY_OPTIONS' }) as const;

export const fitnessActionCreators = {
  setDisplayOptions,
  setDebugDisplayOptions,
  clearDebugDisplayOptions,
};
