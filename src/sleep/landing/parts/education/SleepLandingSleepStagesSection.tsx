import type { BiometricRow } from '#ui/lists';

interface SleepLandingSleepStagesSectionProps {
  itemProps: readonly BiometricRow[];
  listTestId: string;
}

/** Not built yet. */
export function SleepLandingSleepStagesSection(_props: SleepLandingSleepStagesSectionProps) {
  return null;
}
