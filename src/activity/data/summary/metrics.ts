import { recordSuccessRate } from '#platform/metrics';

const METHODS = { D: 'ParseDay', W: 'ParseWeek', M: 'ParseMonth' } as const;

type Granularity = keyof typeof METHODS;

export function recordParse(granularity: Granularity, field: string, sample: 0 | 1) {
  recordSuccessRate(`activity${METHODS[granularity]}.${field}`, sample);
}

/**
 * Records how complete a summary is, and each of its fields. Fields in `mayBeMissing` always count
 * as good.
 */
export function recordParseQuality(
  granularity: Granularity,
  summary: object | null,
  mayBeMissing: readonly string[] = [],
): void {
  recordParse(granularity, 'activitySummary', summary ? 1 : 0);
  for (const [field, value] of Object.entries(summary ?? {})) {
    if (field === '__typename') continue;
    recordParse(granularity, field, value !== null || mayBeMissing.includes(field) ? 1 : 0);
  }
}
