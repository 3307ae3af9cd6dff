/*
 * Creates the single class for reached time limits, so that `instanceof` matches across modules.
 */
import { createCustomError } from './createCustomError';

export const TimeoutError = createCustomError('TimeoutError');
