/** The steps of a sync, in their order. */
export type SyncStep = 'DeviceSync' | 'DataPipelineBackgroundWork' | 'UIUpdate';

export type SyncActivity =
  | { type: 'DeviceSyncActivity' | 'DataPipelineUpstreamActivity' | 'UIUpdateActivity' }
  | { type: 'ExpectingActivity'; expecting: SyncStep };

/** A request to the band is under way. */
export const deviceSyncActivity = { type: 'DeviceSyncActivity' } as const;
/** The band is being read, or its records are being uploaded. */
export const dataPipelineUpstreamActivity = { type: 'DataPipelineUpstreamActivity' } as const;
/** The domains are loading new data. */
export const uiUpdateActivity = { type: 'UIUpdateActivity' } as const;

/** Activities for the step that the machine waits for. */
export const expectingActivities = {
  DeviceSync: { type: 'ExpectingActivity', expecting: 'DeviceSync' },
  DataPipelineBackgroundWork: {
    type: 'ExpectingActivity',
    expecting: 'DataPipelineBackgroundWork',
  },
  UIUpdate: { type: 'ExpectingActivity', expecting: 'UIUpdate' },
} as const satisfies Record<SyncStep, SyncActivity>;

/** The value of an idle machine. There's only this object, so it can be compared by identity. */
export const notSyncing = { type: 'NotSyncing' } as const;

export type IsSyncing =
  | typeof notSyncing
  | {
      type: 'Syncing';
      activity: readonly [SyncActivity, ...SyncActivity[]];
      /** Whether nobody has asked for the sync and it has brought nothing yet. */
      isSilent?: boolean;
    };

/** The public part of the sync machine's state. */
export interface UISyncState {
  isSyncing: IsSyncing;
}

export const initialUISyncState: UISyncState = { isSyncing: notSyncing };

export function shouldSyncSpinnerShowing(state: UISyncState | undefined): boolean {
  return state?.isSyncing.type === 'Syncing' && !state.isSyncing.isSilent;
}
