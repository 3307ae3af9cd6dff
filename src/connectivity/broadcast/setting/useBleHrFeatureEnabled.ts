import { useFeatureUnlocked } from '#platform/configuration';

import { heartRateBroadcast } from '../features';
import { log } from '../log';

/** Whether the feature is enabled. False until the person's treatment is known. */
export function useBleHrFeatureEnabled(): boolean {
  const isEnabled = useFeatureUnlocked(heartRateBroadcast);
  log.debug(`Ble HR feature enabled: ${isEnabled}`);
  return isEnabled;
}
