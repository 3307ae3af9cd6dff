/*
 * Keeps the last sync with the health data service in the common slice, where null clears it.
 */
import type { CommonHandlers } from './CommonHandlers';
import type { TELVOSyncInformation } from './CommonInitState';

export function commonSetTELVOSyncInformation(telvoSyncInformation: TELVOSyncInformation | null) {
  return { type: 'COMMON_SET_TELVO_SYNC_INFORMATION', payload: { telvoSyncInformation } } as const;
}

export const commonTELVOActionCreators = { commonSetTELVOSyncInformation };

export const telvoReducer: CommonHandlers<typeof commonTELVOActionCreators> = {
  // The payload's key is the record's field name, so it can be merged as it is.
  COMMON_SET_TELVO_SYNC_INFORMATION: (state, { payload }) =>
    state.set('telvo', state.telvo.merge(payload)),
};
