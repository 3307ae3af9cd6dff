import { createLogger } from '#platform/utilities';

export const log = createLogger('Nutrition');
