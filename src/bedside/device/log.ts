import { createLogger } from '#platform/utilities';

/** The log tag of everything about the bedside device. */
export const TAG = 'Nocturo';

export const LOG_TAG_CONSTANTS = {
  oobeWorkflowTag: 'NocturoOobeWorkflow',
  ossSettingsApi: 'OSSSettingsAPI',
} as const;

export const log = createLogger(TAG);
