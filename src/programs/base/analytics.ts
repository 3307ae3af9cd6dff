import { createEventLogger } from '#platform/analytics';

/** For the events of pages. */
export const labDomainDynamicLogEvent = createEventLogger();

/** For those of cards, filters and other shared parts. */
export const labPlatformDynamicLogEvent = createEventLogger();
