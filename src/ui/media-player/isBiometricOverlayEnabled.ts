import { getState } from '#core/store';
import {
  isForAlphaUsers,
  isForInternalBetaUsers,
  RivuzeCohortix,
  RivuzeStoreReviewCohortixGroup,
} from '#platform/configuration';
import { describeError, isDebugBuild } from '#platform/utilities';

import { cloudLog } from './monitoring';

const EXPERIMENT_ID = 'PLAYBACK_RIVUZE_361678';

async function isInTreatment(): Promise<boolean> {
  const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(EXPERIMENT_ID);
  return treatment === RivuzeStoreReviewCohortixGroup.TREATMENT_1;
}

function takeAsNo(error: unknown): boolean {
  cloudLog.warn(`A gate of the biometric overlays did not answer: ${describeError(error)}`);
  return false;
}

/** Whether the band's live figures may be drawn over videos. */
export async function isBiometricOverlayEnabled(): Promise<boolean> {
  if (isDebugBuild()) return true;

  const gates = [isForAlphaUsers(), isForInternalBetaUsers(), isInTreatment()];
  const answers = await Promise.all(gates.map((gate) => gate.catch(takeAsNo)));
  const support = getState().common?.accessory.capabilities.liveFitnessData;
  return answers.includes(true) && support === 'SUPPORTED';
}
