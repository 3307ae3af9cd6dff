import { createLogger } from '#platform/utilities';

export const FitnessLog = createLogger('Fitness');
