/*
 * Translates each effect of the machine into a call of the function that carries it out. Effects
 * hold plain data, so `send` and the state come from the context. What the function returns is
 * passed on, so a caller can wait for those that give a promise, while the long steps return at
 * once and answer with messages.
 */
import type { UISyncMessage } from '#connectivity/sync-state';

import type { SyncEffect } from '../machine/effects';
import { isFollowUp, type SyncState } from '../machine/SyncState';
import type { EffectContext } from '../runtime/getStateManagerCreator';
import type { UISyncEffectFunctionality } from './createUISyncEffectFunctionality';

export function performEffect(
  effect: SyncEffect,
  implementation: UISyncEffectFunctionality,
  { send, state }: EffectContext<SyncState, UISyncMessage>,
): Promise<void> | void {
  switch (effect.type) {
    case 'InitializeEffect':
      return implementation.initialize(send);
    case 'TriggerDeviceSyncEffect':
      return implementation.triggerDeviceSync(effect.requestTime, effect.reason, send);
    case 'StartDataPipelineTimeoutEffect':
      return implementation.startDataPipelineTimeout(effect.result.traceId, send);
    case 'StartUIUpdateEffect':
      return implementation.startUIUpdate(effect.traceId, effect.syncStartTime, send);
    case 'EndSyncEffect':
      // Whether this sync was itself a follow-up decides if the count of failures goes on or
      // starts at 1 again.
      return implementation.endSync(effect.ending, isFollowUp(state), send);
    case 'PersistLastSyncTime':
      return implementation.persistLastSyncTime(effect.lastSyncTime);
    case 'SaveLastUploadedDeviceSync':
      // The upload is taken from the state, as this effect only says that it should be saved.
      return implementation.saveLastUploadedDeviceSync(state.lastUploadedDeviceSync);
    case 'SignalErrorMessage':
      return implementation.signalError(effect.stringId, effect.hasToast);
    case 'SignalSuccessMessage':
      return implementation.signalSuccess();
    case 'RefreshFeatureTreatmentsEffect':
      return implementation.refreshFeatureTreatments(send);
  }
}
