/*
 * Creates the two actions that set the sleep pages' time granularity and date range.
 */
import type { RivuzeTimeGranularity } from '#platform/relative-time';

function setSleepDomainTimeGranularity(timeGranularity: RivuzeTimeGranularity) {
  return { type: 'SLEEP_DOMAIN_SET_TIME_GRANULARITY', payload: { timeGranularity } } as const;
}

/**
 * `beforeDate` comes first; both are strings, so the compiler doesn't notice a swap.
 */
function setSleepDomainDateRange(beforeDate: string, afterDate: string) {
  return { type: 'SLEEP_DOMAIN_SET_DATE_RANGE', payload: { beforeDate, afterDate } } as const;
}

export const sleepDomainActionCreators = { setSleepDomainTimeGranularity, setSleepDomainDateRange };
