import type { TimeWindow } from '#platform/relative-time';

import type { SleepSourceAttributes } from '../../../data/summary';
import type { SleepLandingDataProps } from '../../period';

type Amount = SleepLandingDataProps['amountValues']['SleepScore'];

interface SleepLandingHeroCardProps {
  /** Its granularity decides which card it is. */
  timeWindow: TimeWindow;
  sleepScoreFeature: Amount;
  timeAsleepFeature: Amount;
  timeToFallAsleepFeature: Amount;
  timeAwakeFeature: Amount;
  bestSleepScoreFeature: SleepLandingDataProps['bestSleepScore'];
  isSimplifiedSleep: boolean;
  /** The night is worked out again, after an edit. */
  isSleepLandingHeroCardSleepProcessing: boolean;
  /** The night isn't being worked out. */
  isHeroCircleProcessingCompleted: boolean;
  sourceAttribute?: SleepSourceAttributes;
  onPressScore: () => void;
  onPressTimeAsleep: () => void;
  onPressTimeToSleep: () => void;
  onPressTimeAwake: () => void;
  onPressBestNight: () => void;
}

/** Not built yet. */
export function SleepLandingHeroCard(_props: SleepLandingHeroCardProps) {
  return null;
}
