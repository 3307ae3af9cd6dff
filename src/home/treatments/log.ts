/*
 * Puts one prefix before each message, so that 'x' is logged as 'CohortixProvider x'.
 */
import { homepageDomainLog } from '#home/feed';

const COHORTIX_PROVIDER_LOG_PREFIX = 'CohortixProvider';

export const log = {
  info: (message: string) => homepageDomainLog.info(`${COHORTIX_PROVIDER_LOG_PREFIX} ${message}`),
  error: (message: string) => homepageDomainLog.error(`${COHORTIX_PROVIDER_LOG_PREFIX} ${message}`),
};
