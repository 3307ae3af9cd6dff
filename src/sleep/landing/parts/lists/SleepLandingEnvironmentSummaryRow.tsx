import type { SleepSummarySchema } from '../../../data/summary';

interface SleepLandingEnvironmentSummaryRowProps {
  schema: SleepSummarySchema | null;
  /** Is given the function that closes the graph's popover. */
  setRequestDismiss: (dismiss: () => void) => void;
}

/** Not built yet. */
export function SleepLandingEnvironmentSummaryRow(_props: SleepLandingEnvironmentSummaryRowProps) {
  return null;
}
