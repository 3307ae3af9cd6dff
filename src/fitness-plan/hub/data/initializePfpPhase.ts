import { dispatch } from '#core/store';
import { fitnessActionCreators } from '#fitness-plan';
import { fgsClient } from '#fitness-plan/base';

import { pfpPhaseToDisplayOptionsMap } from './displayOptions';
import { FitnessLog } from './log';

/** Sets the hub's display options for the person's phase. Rejects while the phase isn't known. */
export async function initializePfpPhase(): Promise<void> {
  const phase = await fgsClient.getMajorPfpVersion();
  FitnessLog.debug(`Initialize Feature Gating phaseFromPFP=${phase}`);
  dispatch(fitnessActionCreators.setDisplayOptions(pfpPhaseToDisplayOptionsMap[phase]));
}
