/*
 * Gives the plan's code one logger, so that its messages share a tag.
 */
import { createLogger } from '#platform/utilities';

export const PFP_LOG_TAG = 'PfpPlatform';

export const PfpLog = createLogger(PFP_LOG_TAG);
