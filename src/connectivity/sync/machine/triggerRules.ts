// Rules for starting a sync, unless one is running.

import { NOTHING } from '#platform/machine';

import { refreshFeatureTreatmentsEffect, triggerDeviceSyncEffect } from './effects';
import type { SyncChange, SyncRules } from './rules';
import { isFollowUp, type SyncCause, type SyncState } from './SyncState';

function startSync(state: SyncState, cause: SyncCause, timestamp: number): SyncChange {
  // People who pull expect everything to be up to date, including features.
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
  NextSyncMessage: startInForeground('FOLLOW_UP'),
} satisfies SyncRules;

/**
 * Lets a running silent sync count as the requested one. Its time stays, as it identifies the
 * answer.
 */
const join =
  (cause: SyncCause) =>
  (state: SyncState): SyncChange =>
    isFollowUp(state) && state.lastSyncTriggerTime
      ? { set: { lastSyncTriggerTime: { ...state.lastSyncTriggerTime, cause } } }
      : NOTHING;

export const joinRules = {
  AppForegroundedMessage: (state) => ({
    set: { ...join('APP_FOREGROUNDED')(state).set, appVisibilityState: 'foreground' },
  }),
  PullToRefreshMessage: join('PULL_TO_REFRESH'),
  WorkoutCompletedMessage: join('WORKOUT_COMPLETED'),
  LiveWorkoutOngoingMessage: join('LIVE_WORKOUT_ONGOING'),
  ConnectionMessage: join('ACCESSORY_CONNECTED'),
} satisfies SyncRules;
