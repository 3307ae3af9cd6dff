import { createEventLogger } from '#platform/analytics';

/** Logs events of pages. */
export const labDomainDynamicLogEvent = createEventLogger();

/** Logs events of cards, filters and other shared parts. */
export const labPlatformDynamicLogEvent = createEventLogger();
