import { getState } from '#core/store';
import {
  isFeatureUnlocked,
  isForAlphaUsers,
  isForInternalBetaUsers,
} from '#platform/configuration';
import { describeError, isDebugBuild } from '#platform/utilities';

import { biometricOverlay } from './features';
import { cloudLog } from './monitoring';

function takeAsNo(error: unknown): boolean {
  cloudLog.warn(`A gate of the biometric overlays did not answer: ${describeError(error)}`);
  return false;
}

/** Whether the band's live figures may be drawn over videos. */
export async function isBiometricOverlayEnabled(): Promise<boolean> {
  if (isDebugBuild()) return true;

  const gates = [isForAlphaUsers(), isForInternalBetaUsers(), isFeatureUnlocked(biometricOverlay)];
  const answers = await Promise.all(gates.map((gate) => gate.catch(takeAsNo)));
  const support = getState().common?.accessory.capabilities.liveFitnessData;
  return answers.includes(true) && support === 'SUPPORTED';
}
