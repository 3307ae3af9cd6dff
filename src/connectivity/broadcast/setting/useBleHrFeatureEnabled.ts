import { useFeatureAware } from '#ui/second-generation';

import { log } from '../log';

/** False until the person's treatment is known. */
export function useBleHrFeatureEnabled(): boolean {
  const isEnabled = useFeatureAware('BleHrSharing') === 'T1';
  log.debug(`Ble HR feature enabled: ${isEnabled}`);
  return isEnabled;
}
