/** The steps of a sync, in their order. */
export type SyncStep = 'DeviceSync' | 'DataPipelineBackgroundWork' | 'UIUpdate';

export type SyncActivity =
  | { type: 'DeviceSyncActivity' | 'DataPipelineUpstreamActivity' | 'UIUpdateActivity' }
  | { type: 'ExpectingActivity'; expecting: SyncStep };

/** A request to the band is out. */
export const deviceSyncActivity = { type: 'DeviceSyncActivity' } as const;
/** The band is read, or its records are uploaded. */
export const dataPipelineUpstreamActivity = { type: 'DataPipelineUpstreamActivity' } as const;
/** The domains fetch what is new. */
export const uiUpdateActivity = { type: 'UIUpdateActivity' } as const;

/** By the step that the machine waits for. */
export const expectingActivities = {
  DeviceSync: { type: 'ExpectingActivity', expecting: 'DeviceSync' },
  DataPipelineBackgroundWork: {
    type: 'ExpectingActivity',
    expecting: 'DataPipelineBackgroundWork',
  },
  UIUpdate: { type: 'ExpectingActivity', expecting: 'UIUpdate' },
} as const satisfies Record<SyncStep, SyncActivity>;

/** The one value of an idle machine, so it can be compared by identity. */
export const notSyncing = { type: 'NotSyncing' } as const;

export type IsSyncing =
  | typeof notSyncing
  | {
      type: 'Syncing';
      activity: readonly [SyncActivity, ...SyncActivity[]];
      /** Nobody has asked for it, and it has brought nothing yet. */
      isSilent?: boolean;
    };

/** What everybody may know of the sync machine. */
export interface UISyncState {
  isSyncing: IsSyncing;
}

export const initialUISyncState: UISyncState = { isSyncing: notSyncing };

export function shouldSyncSpinnerShowing(state: UISyncState | undefined): boolean {
  return state?.isSyncing.type === 'Syncing' && !state.isSyncing.isSilent;
}
