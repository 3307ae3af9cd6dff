import { createLogger } from '#platform/utilities';

export const log = createLogger('Persons');
export const cloudLog = createLogger('PersonsCloudLogs');
