import { getState } from '#core/store';
import {
  isFeatureUnlocked,
  isForAlphaUsers,
  isForInternalBetaUsers,
} from '#platform/configuration';
import { isDebugBuild } from '#platform/utilities';

import { biometricOverlay } from './features';

/** Whether the band's live figures may be shown over videos. No page uses this yet. */
export async function isBiometricOverlayEnabled(): Promise<boolean> {
  if (isDebugBuild()) return true;

  const answers = await Promise.all([
    isForAlphaUsers(),
    isForInternalBetaUsers(),
    isFeatureUnlocked(biometricOverlay),
  ]);
  const support = getState().common?.accessory.capabilities.liveFitnessData;
  return answers.includes(true) && support === 'SUPPORTED';
}
