// What happens to live workouts when the application starts and ends.

import { ActivitySessionOrigin } from '#biometrics/requests';
import { addAccessoryStorageObserver, addConnectivityEventListener } from '#connectivity/accessory';
import { getCurrentAppExperience, navigate } from '#core/navigation';
import { getState, subscribe } from '#core/store';
import { addBivoEventListener, onAppStateChange } from '#native';
import { Authentication, subscribeToPersonChange } from '#platform/authentication';
import { createLogger, describeError, isAppActive, onInternetReachable } from '#platform/utilities';

import { advance, goOn } from './advance';
import {
  checkLiveWorkoutStateAndRedirectOnAppStart,
  setAsideForeignWorkout,
} from './checkLiveWorkoutStateAndRedirectOnAppStart';
import { endOnBand } from './endOnBand';
import { liveWorkoutEventHandler } from './liveWorkoutEventHandler';
import { rebase } from './rebase';
import { createOrUpdateLiveWorkoutSession } from './service/createOrUpdateLiveWorkoutSession';
import { setAccessoryExerciseProfile } from './service/exerciseProfile';
import { deleteWaitingRecords, sendWaitingRecords } from './service/sendWaitingRecords';
import { showWaitingRecords } from './service/showWaitingRecords';
import { stopAt } from './sessionChanges';
import { singletonLiveWorkoutApiManager as manager } from './singletonLiveWorkoutApiManager';
import { convertNowToLiveWorkoutTimeString } from './stored/times';
import { unsavedLiveWorkoutChanges } from './stored/unsaved';
import { resetLiveWorkout } from './stored/writeOngoing';
import {
  getHeldWorkout,
  holdWorkout,
  isInTraining,
  unfinishedWorkouts,
  type Workout,
} from './workouts';

const log = createLogger('LiveWorkoutUpdater');

/** Catches up after the phone has slept, or the band was out of reach. */
async function catchUp(): Promise<void> {
  await rebase();
  void endOnBand();
  const workout = getHeldWorkout();
  if (!workout) return;
  workout.updatesUntilSync = 0;
  goOn(workout);
}

/** Ends the workouts now, without a last update. */
async function end(workouts: readonly Workout[], event: 'personLeft' | 'deleted'): Promise<void> {
  const now = convertNowToLiveWorkoutTimeString();
  await Promise.all(
    workouts.map((workout) => {
      workout.didLastUpdateFail = true;
      return advance(workout, event, (session) =>
        session.endTime ? session : stopAt(session, now),
      );
    }),
  );
}

async function isOf(workout: Workout, currentPersonId: string | null): Promise<boolean> {
  const personId = await workout.personId;
  return currentPersonId !== null && (personId === null || personId === currentPersonId);
}

/**
 * Called after a sign-out, or when the person changes. The running workout waits for its own
 * person, and everything else about it is removed from storage.
 */
export async function leaveLiveWorkout(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId().catch(() => null);
  const held = getHeldWorkout();
  if (held && !(await isOf(held, personId)) && held === getHeldWorkout()) holdWorkout(null);

  const unfinished = unfinishedWorkouts.getValue();
  const areTheirs = await Promise.all(unfinished.map((workout) => isOf(workout, personId)));
  await end(
    unfinished.filter((_, index) => !areTheirs[index]),
    'personLeft',
  );
  await setAsideForeignWorkout(personId);
}

/** Deletes the running workout and the waiting ones, when all data are deleted. */
export async function deleteLiveWorkouts(): Promise<void> {
  const workouts = unfinishedWorkouts.getValue();
  holdWorkout(null);
  await end(workouts, 'deleted');

  // This waits for calls that are still under way, as they could bring some of the data back.
  await Promise.all(
    workouts.map(({ session }) => createOrUpdateLiveWorkoutSession(session.sessionID, () => null)),
  );
  await deleteWaitingRecords();
  await resetLiveWorkout();
}

/** Ends a workout on the band once the band is removed, as nobody else could end it. */
function leaveBand(): void {
  const origin = getHeldWorkout()?.session.activitySessionOrigin;
  if (origin === ActivitySessionOrigin.DataSync) void manager.stopLiveWorkout();
}

/** Tells a newly paired band what is being trained. */
function joinBand(): void {
  const workout = getHeldWorkout();
  if (workout && isInTraining(workout)) {
    void setAccessoryExerciseProfile(workout.session.activityType);
  }
}

const logFailureOf = (name: string, step: () => Promise<unknown>) => () =>
  void step().catch((error: unknown) => log.error(`${name} failed: ${describeError(error)}`));

/** Calls back once the band is known. It only tells about itself a while after it was stored. */
function onBandKnown(callback: () => void): void {
  const read = () => getState().common?.accessory.deviceInformation?.serialNumber;
  let last = read();
  subscribe(() => {
    const serialNumber = read();
    if (serialNumber === last) return;
    last = serialNumber;
    if (serialNumber) callback();
  });
}

/** Follows the phone for as long as the application runs. */
function followPhone(): void {
  const send = () => void sendWaitingRecords();
  onInternetReachable(send);
  onBandKnown(send);

  unsavedLiveWorkoutChanges.subscribe(
    logFailureOf('Showing the waiting workouts', showWaitingRecords),
  );

  const catchUpSafely = logFailureOf('Catching up', catchUp);
  onAppStateChange(() => {
    if (!isAppActive()) return;
    catchUpSafely();
    // The service may have failed while the network was there, so this tries again.
    send();
  });
  addConnectivityEventListener(({ payloadType, payloadValue }) => {
    if (payloadType === 'SessionEvent' && payloadValue === 'Connected') catchUpSafely();
  });

  addAccessoryStorageObserver({ onAccessoryStored: joinBand, onAccessoryRemoved: leaveBand });

  subscribeToPersonChange(
    logFailureOf('Leaving the workout', async () => {
      await leaveLiveWorkout();
      await sendWaitingRecords();
    }),
  );
}

async function beginRun(): Promise<void> {
  followPhone();
  try {
    await checkLiveWorkoutStateAndRedirectOnAppStart();
  } catch (error) {
    log.error(`The stored workout can't be taken up: ${describeError(error)}`);
  }
  void endOnBand();
  addBivoEventListener((event) => void liveWorkoutEventHandler(event));
}

/**
 * Opens the page of a workout that runs on the phone. A workout on the band continues without a page.
 */
function showRunningWorkout(): void {
  const workout = getHeldWorkout();
  const isHomeShown = getCurrentAppExperience() === 'TopLevelHomeTabBarFeed';
  if (!workout || !isInTraining(workout) || !isHomeShown) return;

  const { activitySessionOrigin: origin, activityType: sessionSubtype } = workout.session;
  if (origin !== ActivitySessionOrigin.ActivityDomain) return;
  navigate('LiveWorkoutOngoingSessionPage', { sessionSubtype });
}

let beginning: Promise<void> | undefined;

/**
 * At the first start, restores the stored workout. Only then are the band's requests handled. Each
 * start of the main experience opens the running workout's page, as Android may have closed it while
 * the application ran on, and sends the waiting workouts.
 */
export async function initializeLiveWorkoutOnMainExperience(): Promise<void> {
  beginning ??= beginRun();
  await beginning;
  showRunningWorkout();
  await sendWaitingRecords();
}
