import { dispatch } from '#core/store';
import { fitnessActionCreators } from '#fitness-plan';
import { fgsClient } from '#fitness-plan/base';

import { pfpPhaseToDisplayOptionsMap } from './displayOptions';
import { FitnessLog } from './log';

/** Gives the hub the form of the person's phase. While that isn't known it rejects. */
export async function initializePfpPhase(): Promise<void> {
  const phase = await fgsClient.getMajorPfpVersion();
  FitnessLog.debug(`Initialize Feature Gating phaseFromPFP=${phase}`);
  dispatch(fitnessActionCreators.setDisplayOptions(pfpPhaseToDisplayOptionsMap[phase]));
}
