import { sleepEventsManager } from '#biometrics/data';
import { afterFirstFigures } from '#core/lifecycle';
import { getCurrentAppExperience } from '#core/navigation';
import { dispatch, getActionCreators } from '#core/store';
import { onAppStateChange } from '#native';
import { onInternetReachable } from '#platform/utilities';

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

/** What home's cards, the profile and the reminders need. One that fails doesn't hold up the others. */
const warmHomepageCache = measureData('RiDezStateLoad.homepage')(async (): Promise<void> => {
  const loads = [
    loadReminderSettings(),
    loadDao(CALLER, 'activeProgramComponentsDao'),
    loadDao(CALLER, 'completedProgramComponentsDao'),
    completedHealthSessionsDao.refreshDataFromCloud(CALLER),
  ];
  const outcomes = await Promise.allSettled(loads);
  const failure = outcomes.find(({ status }) => status === 'rejected');
  if (failure?.status === 'rejected') throw failure.reason;
});

let isPrefetchSkipped = false;

/** For developers: whether nothing is loaded ahead, until the application ends. */
export const toggleSkipPrefetch = (): boolean => (isPrefetchSkipped = !isPrefetchSkipped);

async function loadAll(): Promise<void> {
  await whenRestored();
  if (!isPrefetchSkipped) await warmHomepageCache();
}

let isFollowing = false;

/**
 * The notices are the last person's. The next one's follow as soon as their programs are known: at
 * once, unless home is yet to start them.
 */
async function startWithNextPerson(): Promise<void> {
  await removeAllExperimentReminders();
  if (isFollowing && getCurrentAppExperience() === 'TopLevelHomeTabBarFeed') await loadAll();
}

/** For each change of person, from the application's start on. */
export function changeLabsPerson(): void {
  withoutWaiting("The next person's programs are not loaded", startWithNextPerson());
}

function followOnce(): void {
  if (isFollowing) return;
  isFollowing = true;
  followSlice();
  keepSendingHealthSessions();
  // Who has started without a network waits for their programs.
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
 * The main experience has begun. Any page may show at once what the phone has kept. The services are
 * asked when home shows its figures.
 */
export async function startLabs(): Promise<void> {
  await whenRestored();
  await afterFirstFigures();
  followOnce();
  await loadAll();
}

const clearSlice = () => dispatch(getActionCreators().clearLabDomainState());

/** Somebody has signed out. What the phone keeps of them goes with the other domains' records. */
export async function forgetLabs(): Promise<void> {
  clearSlice();
  await removeAllExperimentReminders();
}

/** The person deletes all their data. Programs that still run at the service come back from there. */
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
