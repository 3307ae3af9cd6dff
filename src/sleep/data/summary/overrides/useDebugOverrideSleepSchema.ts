import type { SleepSummarySchema } from '../schema/SleepSummarySchema';

/** Not built yet: it overrides nothing. */
export function useDebugOverrideSleepSchema(
  schema: SleepSummarySchema | null,
): SleepSummarySchema | null {
  return schema;
}
