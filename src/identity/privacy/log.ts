import { BASE_LOGGING_TAG } from '#identity/privacy-common';
import { createLogger } from '#platform/utilities';

export const log = createLogger(BASE_LOGGING_TAG);
