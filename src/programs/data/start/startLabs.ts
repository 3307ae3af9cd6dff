import { sleepEventsManager } from '#biometrics/data';
import { afterFirstFigures } from '#core/lifecycle';
import { getCurrentAppExperience } from '#core/navigation';
import { dispatch, getActionCreators } from '#core/store';
import { onAppStateChange } from '#native';
import { onInternetReachable, retry } from '#platform/utilities';

import { measureData } from '../metrics';
import {
  cacheLabState,
  completedHealthSessionsDao,
  emptyCache,
  loadDao,
  loadReminderSettings,
  whenRestored,
  withoutWaiting,
} from '../objects';
import { planExperimentReminders, removeAllExperimentReminders } from '../reminders';
import { refreshLabsForLastNight } from '../rules';
import { followSlice } from './followSlice';
import { deleteWaitingHealthSessions, keepSendingHealthSessions } from './waitingHealthSessions';

const CALLER = 'onMainExperience';

/**
 * Loads what home's cards, the profile and the reminders need. One failure doesn't hold up the
 * others.
 */
const warmHomepageCache = measureData('RiDezStateLoad.homepage')(async (): Promise<void> => {
  const loads = [
    // Only the phone has these. If it can't read them for a moment, nothing else asks again.
    retry(loadReminderSettings, { retries: 2 }),
    loadDao(CALLER, 'activeProgramComponentsDao'),
    loadDao(CALLER, 'completedProgramComponentsDao'),
    completedHealthSessionsDao.refreshDataFromCloud(CALLER),
  ];
  const outcomes = await Promise.allSettled(loads);
  const failure = outcomes.find(({ status }) => status === 'rejected');
  if (failure?.status === 'rejected') throw failure.reason;
});

let isPrefetchSkipped = false;

/** Lets developers switch off loading ahead, until the application ends. */
export const toggleSkipPrefetch = (): boolean => (isPrefetchSkipped = !isPrefetchSkipped);

async function loadAll(): Promise<void> {
  await whenRestored();
  if (!isPrefetchSkipped) await warmHomepageCache();
}

let isFollowing = false;

/**
 * Replaces the last person's notices. The next one's are planned when their programs are known.
 * These load at once, unless home hasn't started yet.
 */
async function startWithNextPerson(): Promise<void> {
  await removeAllExperimentReminders();
  if (isFollowing && getCurrentAppExperience() === 'TopLevelHomeTabBarFeed') await loadAll();
}

/** Call this for each change of person, from the application's start on. */
export function changeLabsPerson(): void {
  withoutWaiting("The next person's programs are not loaded", startWithNextPerson());
}

function followOnce(): void {
  if (isFollowing) return;
  isFollowing = true;
  followSlice();
  keepSendingHealthSessions();
  // After a start without a network, the programs load when there is one.
  onInternetReachable(() => withoutWaiting('The programs are not loaded', loadAll()));
  onAppStateChange((state) => {
    if (state !== 'active') withoutWaiting("The programs' state is not cached", cacheLabState());
    else withoutWaiting('The reminders are not planned', planExperimentReminders());
  });
  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_, night) => {
    if (!night.isLastModifiedTimeModified) return;
    withoutWaiting('The programs lack last night', refreshLabsForLastNight('lastNight'));
  });
}

/**
 * Call this when the main experience has begun. Pages can then show what the phone has kept. The
 * services are asked when home shows its figures.
 */
export async function startLabs(): Promise<void> {
  await whenRestored();
  await afterFirstFigures();
  followOnce();
  await loadAll();
}

const clearSlice = () => dispatch(getActionCreators().clearLabDomainState());

/**
 * Part of a sign-out. The person's records on the phone are deleted with those of other domains.
 */
export async function forgetLabs(): Promise<void> {
  clearSlice();
  await removeAllExperimentReminders();
}

/** Part of a deletion of all data. Programs that still run at the service come back from there. */
export async function deleteLabs(): Promise<void> {
  try {
    await Promise.all([
      emptyCache(),
      deleteWaitingHealthSessions(),
      removeAllExperimentReminders(),
    ]);
  } finally {
    clearSlice();
  }
  withoutWaiting('The programs are not loaded again', loadAll());
}
