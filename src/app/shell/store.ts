import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionOf } from '#core/store';

type RosselSyncStatus =
  | { type: 'NO_RECENT_SYNCS' | 'ROSSEL_SYNC_IN_PROGRESS' | 'ROSSEL_SYNC_SUCCESS' }
  | { type: 'ROSSEL_SYNC_ERROR'; error: Error | null };

const RosselSyncState = Record<{ status: RosselSyncStatus }>({
  status: { type: 'NO_RECENT_SYNCS' },
});

const InitialState = Record({ rosselSyncState: RosselSyncState() });

type AppDomainState = RecordOf<{ rosselSyncState: ReturnType<typeof RosselSyncState> }>;

export const initialState: AppDomainState = InitialState();

function activityInit(state: AppDomainState) {
  return { type: 'ACTIVITY_INIT', payload: { state } } as const;
}

export const appDomainActionCreators = { activityInit };

type AppDomainActionCreators = typeof appDomainActionCreators;

export const { reducer: rootReducer, shouldHandleAction } = createSliceReducer<
  AppDomainState,
  ActionOf<AppDomainActionCreators>
>(initialState, { ACTIVITY_INIT: (_state, { payload }) => payload.state });

declare module '#core/store' {
  interface DomainSlices {
    appDomain: AppDomainState;
  }
  interface DomainActionCreators extends AppDomainActionCreators {}
}
