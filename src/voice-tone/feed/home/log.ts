import { createLogger } from '#platform/utilities';

export const log = createLogger('ToneHomeFeedProvider');
