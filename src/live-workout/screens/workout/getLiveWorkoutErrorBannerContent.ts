import type { LastSyncErrorStringId } from '#connectivity/sync-state';
import type { ErrorBannerContent } from '#live-workout/details';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import { liveWorkoutLocalization } from '#live-workout/strings';

/**
 * Where the finished workout is. "inMemory" means that the phone can't write it, and "nowhere" that
 * it was deleted.
 */
export type WorkoutPlace = 'inMemory' | 'onPhone' | 'stored' | 'nowhere';

const TROUBLES = {
  not_written: 'workoutNotWrittenBanner',
  bluetooth: 'noBluetoothErrorBanner',
  band_disconnected: 'noBandConnectedBanner',
  no_internet: 'noInternetBottomsheet',
  update_failure: 'scoreNotUpdatedErrorBanner',
};

function findTrouble(
  lastSyncError: LastSyncErrorStringId,
  place: WorkoutPlace,
  isOffline: boolean,
): keyof typeof TROUBLES | undefined {
  // This comes first, as the other messages say that the workout is safe on the phone.
  if (place === 'inMemory') return 'not_written';
  if (lastSyncError === 'BLUETOOTH_DISABLED') return 'bluetooth';
  if (lastSyncError === 'NO_ACCESSORY_CONNECTED' || lastSyncError === 'NO_SESSION_CONNECTED') {
    return 'band_disconnected';
  }
  // The network may have returned since the last sync.
  if (isOffline && (lastSyncError === 'NO_INTERNET' || place === 'onPhone')) return 'no_internet';
  return place === 'onPhone' ? 'update_failure' : undefined;
}

/** Why the finished workout may lack its points. Each call is counted. */
export function getLiveWorkoutErrorBannerContent(
  lastSyncError: LastSyncErrorStringId,
  place: WorkoutPlace,
  isOffline: boolean,
): ErrorBannerContent | undefined {
  const trouble = findTrouble(lastSyncError, place, isOffline);
  if (!trouble) return undefined;

  liveWorkoutMetrics.recordCounter(TROUBLES[trouble], 'Count');
  return {
    header: liveWorkoutLocalization.getString(
      `activity_detail_page_error_banner_${trouble}_header`,
    ),
    body: liveWorkoutLocalization.getString(`activity_detail_page_error_banner_${trouble}_body`),
  };
}
