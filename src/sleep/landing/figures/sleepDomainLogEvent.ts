/*
 * Creates one event logger on import, shared by all its importers.
 */
import { createEventLogger } from '#platform/analytics';

export const sleepDomainLogEvent = createEventLogger();
