/*
 * Gives the movement code one logger and its shared tag.
 */
import { createLogger } from '#platform/utilities';

export { describeObject } from '#platform/utilities';

export const BRASK_LOG_TAG = 'Brask';

export const log = createLogger(BRASK_LOG_TAG);
