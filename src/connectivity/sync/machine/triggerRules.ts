// What starts a sync, unless one is under way.

import { NOTHING } from '#platform/machine';

import { refreshFeatureTreatmentsEffect, triggerDeviceSyncEffect } from './effects';
import type { SyncChange, SyncRules } from './rules';
import type { SyncCause, SyncState } from './SyncState';

function startSync(state: SyncState, cause: SyncCause, timestamp: number): SyncChange {
  // Who pulls wants all that is new, features too.
  const refreshes = cause === 'PULL_TO_REFRESH' && !state.isRefreshingTreatments;
  return {
    set: {
      nextExpectedStep: 'DeviceSync',
      uiUpdateInProgress: false,
      lastSyncTriggerTime: { cause, timestamp },
      isRefreshingTreatments: refreshes || state.isRefreshingTreatments,
    },
    effects: [
      triggerDeviceSyncEffect(timestamp, cause),
      ...(refreshes ? [refreshFeatureTreatmentsEffect(timestamp)] : []),
    ],
  };
}

const startInForeground =
  (cause: SyncCause) =>
  (state: SyncState, { timestamp }: { timestamp: number }): SyncChange =>
    state.appVisibilityState === 'foreground' ? startSync(state, cause, timestamp) : NOTHING;

export const triggerRules = {
  AppForegroundedMessage(state, { timestamp }) {
    const { set, effects } = startSync(state, 'APP_FOREGROUNDED', timestamp);
    return {
      set: { ...set, appVisibilityState: 'foreground', lastAppForegroundTime: timestamp },
      effects,
    };
  },
  PullToRefreshMessage: startInForeground('PULL_TO_REFRESH'),
  WorkoutCompletedMessage: startInForeground('WORKOUT_COMPLETED'),
  LiveWorkoutOngoingMessage: startInForeground('LIVE_WORKOUT_ONGOING'),
  ConnectionMessage: startInForeground('ACCESSORY_CONNECTED'),
} satisfies SyncRules;
