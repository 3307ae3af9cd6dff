import type { SleepStageInterval, TimeInterval } from '../../data/summary';

export interface LightDisturbancesDayGraphProps {
  environmentalData?: { intervals: readonly TimeInterval[] };
  hypnogramData?: {
    intervals: readonly SleepStageInterval[];
    blips: readonly SleepStageInterval[];
  };
  intervalColor: string;
  /** Whether the time awake is drawn as well. */
  shouldShowAwakeGraph: boolean;
  /** Is given the function that closes the popover. */
  setRequestDismiss?: (dismiss: () => void) => void;
  testID?: string;
}

/** Not built yet. */
export function LightDisturbancesDayGraphWithPopover(_props: LightDisturbancesDayGraphProps) {
  return null;
}
