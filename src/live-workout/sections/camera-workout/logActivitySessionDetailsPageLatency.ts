import type { CreationType } from '#platform/health-data';

/** How long a session's page took to show all. Not built yet: it logs nothing. */
export function logActivitySessionDetailsPageLatency(
  _creationType: CreationType,
  _latencyMs: number,
): void {}
