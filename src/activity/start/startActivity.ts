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

/** The kit keeps the answer, so that the landing page has it for its first frame. */
function preloadActivityEducationCarouselVisibility(): void {
  shouldShowEducationCarousel('ActivityEducation').catch(logFailure);
}

function initializeActivityData(): void {
  // The figures follow the person by themselves.
  subscribeToPersonChange(() => void forgetStoredData().catch(logFailure));
  // They were cut to what a person with, or without, a band can have.
  const loadAnew = () => void forgetActivityFigures().catch(logFailure);
  addAccessoryStorageObserver({ onAccessoryStored: loadAnew, onAccessoryRemoved: loadAnew });
}

/** The night decides the resting heart rate. */
function initializeSleepScoreListener(): void {
  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_, night) => {
    if (night.isLastModifiedTimeModified) void invalidateActivityDataForNow();
  });
}

/** Once, when the first screen is there. */
export function startActivity(): void {
  preloadActivityEducationCarouselVisibility();
  initializeActivityData();
  initializeBivoActivityData();
  initializeSleepScoreListener();
  keepSendingWaitingWorkouts();
}
