import { dispatch } from '#core/store';
import type { PfpAction } from '#fitness-plan';

import { PfpLog } from './log';

/**
 * Changes the plan's slice, as in `dispatchPFPAction(pfpActionCreators.saveAdherence(records))`.
 */
export function dispatchPFPAction(action: PfpAction): void {
  PfpLog.verbose(`[STATUM] Action dispatched: ${action.type}`);
  dispatch(action);
}
