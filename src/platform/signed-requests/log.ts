import { createLogger } from '#platform/utilities';

/** The log tag for errors of the programs' data layer, which sends most of these requests. */
export const CLOUD_LAB_TAG = 'LabCloudLogs';

export const cloudLog = createLogger(CLOUD_LAB_TAG);
