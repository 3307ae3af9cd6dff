import { createLogger } from '#platform/utilities';

/** The tag of every error of the programs' data layer, whose requests these mostly are. */
export const CLOUD_LAB_TAG = 'LabCloudLogs';

export const cloudLog = createLogger(CLOUD_LAB_TAG);
