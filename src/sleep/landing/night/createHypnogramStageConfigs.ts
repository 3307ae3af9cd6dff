import type { HypnogramStage } from '#ui/biometrics';

import type { SleepStage } from '../../data/summary';

/** The page whose matter the time awake is. */
export type WakeStagePage = 'TimeToSleep' | 'TimeAwake';

/** Not built yet: it has no lanes. */
export function createHypnogramStageConfigs(
  _highlightedStages?: readonly SleepStage[],
  _wakeStagePage?: WakeStagePage,
  _isSimplified = false,
): HypnogramStage[] {
  return [];
}
