import type { SleepSummarySchema } from '../../../data/summary';

/** Not built yet. */
export function SleepLandingEnvironmentSummaryRowTooltip(_props: {
  schema: SleepSummarySchema | null;
}) {
  return null;
}
