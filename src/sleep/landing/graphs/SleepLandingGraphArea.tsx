import type { TimeWindow } from '#platform/relative-time';

import type { SleepSummarySchema } from '../../data/summary';
import type { RenderState, SleepLandingDataProps } from '../period';

interface SleepLandingGraphAreaProps {
  timeWindow: TimeWindow;
  sleepSummarySchema: SleepSummarySchema | null;
  isLoading: boolean;
  /** The night's stages, on a day. */
  sleepArchitecture: SleepLandingDataProps['sleepArchitecture'];
  /** The scores, on a week and a month. */
  heroGraphDataFeature: SleepLandingDataProps['heroGraphData'];
  renderState: RenderState;
  /** The night is being worked out. */
  showProcessingAnimation: boolean;
  /** Stops the page from scrolling while a finger is on the graph. */
  setParentScrollViewEnabled: (isEnabled: boolean) => void;
}

/** Not built yet. */
export function SleepLandingGraphArea(_props: SleepLandingGraphAreaProps) {
  return null;
}
