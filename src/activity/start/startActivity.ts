import { forgetActivityFigures, invalidateActivityDataForNow } from '#activity/data';
import { sleepEventsManager } from '#biometrics/data';
import { addAccessoryStorageObserver } from '#connectivity/accessory';
import { subscribeToPersonChange } from '#platform/authentication';
import { describeError, Log } from '#platform/utilities';
import { shouldShowEducationCarousel } from '#ui/lists';

import { keepSendingWaitingWorkouts } from '../channels/waitingWorkouts';
import { forgetStoredData } from './forgetStoredData';
import { initializeBivoActivityData } from './initializeBivoActivityData';

const logFailure = (error: unknown) => Log.error('Activity', describeError(error));

/**
 * Finds out whether the education carousel shows. The answer is kept, so that the landing page has
 * it for its first frame.
 */
function preloadActivityEducationCarouselVisibility(): void {
  shouldShowEducationCarousel('ActivityEducation').catch(logFailure);
}

function initializeActivityData(): void {
  // Figures change with the person by themselves, but stored data have to be deleted.
  subscribeToPersonChange(() => void forgetStoredData().catch(logFailure));
  // The figures depend on whether there's a band, so they are reloaded when that changes.
  const loadAnew = () => void forgetActivityFigures().catch(logFailure);
  addAccessoryStorageObserver({ onAccessoryStored: loadAnew, onAccessoryRemoved: loadAnew });
}

/**
 * Reloads activity's figures after a change of last night's sleep, as it decides the resting heart
 * rate.
 */
function initializeSleepScoreListener(): void {
  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_, night) => {
    if (night.isLastModifiedTimeModified) void invalidateActivityDataForNow();
  });
}

/** Starts activity. Call it once, when the first screen is there. */
export function startActivity(): void {
  preloadActivityEducationCarouselVisibility();
  initializeActivityData();
  initializeBivoActivityData();
  initializeSleepScoreListener();
  keepSendingWaitingWorkouts();
}
