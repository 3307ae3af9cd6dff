import { ActivitySessionOrigin } from '#biometrics/requests';
import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import { Authentication } from '#platform/authentication';
import { createLogger, describeError, retry } from '#platform/utilities';

import { advance } from './advance';
import type { LiveWorkoutSession, LiveWorkoutTime } from './LiveWorkout';
import { noteHandledRequest } from './liveWorkoutEventHandler';
import { rebase } from './rebase';
import { endOfOverlong, lastSeenOf, stopAt, toSession } from './sessionChanges';
import { getOngoingLiveWorkout, type OngoingLiveWorkout } from './stored/readOngoing';
import { toLiveWorkoutTime } from './stored/times';
import { createWorkout, getHeldWorkout, holdWorkout } from './workouts';

const log = createLogger('LiveWorkoutStoreUtils');

/**
 * The workout ends where the player stopped, or at the latest update if that was later, as people
 * may go on walking without the video.
 */
async function endOfPlayback(session: LiveWorkoutSession): Promise<LiveWorkoutTime> {
  const lastSeen = lastSeenOf(session);
  try {
    const player = await import('#ui/media-player');
    const time = await player.getLastKnownEndTimeForLiveWorkoutPlaybackSession(session.sessionID);
    if (time !== null && time > Date.parse(lastSeen)) return toLiveWorkoutTime(time);
  } catch (error) {
    log.warn(`The player's last time is unknown: ${describeError(error)}`);
  }
  return lastSeen;
}

/** When the workout ended. Null if it's still running. */
async function findEnd(session: LiveWorkoutSession): Promise<LiveWorkoutTime | null> {
  // The workout's video ended with the application.
  const isPlayback = session.activitySessionOrigin === ActivitySessionOrigin.Playback;
  return isPlayback ? endOfPlayback(session) : endOfOverlong(session);
}

const takeUp = (ongoing: OngoingLiveWorkout, personId: string | null) => ({
  ...createWorkout(
    toSession(ongoing),
    Promise.resolve(personId),
    Promise.resolve(ongoing.dataSource),
  ),
  isNew: false,
});

/** Puts the workout into a record, where it waits for its own person. */
function setAside(ongoing: OngoingLiveWorkout, personId: string | null, end: LiveWorkoutTime) {
  const workout = takeUp(ongoing, personId);
  return advance(workout, 'foundStopped', (session) => stopAt(session, end));
}

/** Puts another person's workout aside, if nobody has continued it. */
export async function setAsideForeignWorkout(currentPersonId: string | null): Promise<void> {
  const ongoing = await getOngoingLiveWorkout();
  // A workout without a person belongs to the current one.
  if (!ongoing?.personId || ongoing.personId === currentPersonId) return;
  await setAside(ongoing, ongoing.personId, ongoing.endTime ?? lastSeenOf(toSession(ongoing)));
}

/**
 * Continues the workout that an earlier run has left. Does nothing if there is already a live
 * workout.
 */
export async function checkLiveWorkoutStateAndRedirectOnAppStart(): Promise<void> {
  // Nothing tries this again before the next start, so a moment without the storage is waited out.
  // The band's requests wait for it too, so it only takes a few seconds.
  const ongoing = await retry(getOngoingLiveWorkout, { retries: 2 });
  if (!ongoing || getHeldWorkout()) return;

  const currentPersonId = await Authentication.getCurrentPersonId();
  const personId = ongoing.personId ?? currentPersonId;
  const session = toSession(ongoing);
  if (session.requestID) noteHandledRequest(session.requestID);
  const end =
    ongoing.endTime ??
    (personId === currentPersonId ? await findEnd(session) : lastSeenOf(session));
  // If the person has begun the next workout by now, this one is among the waiting ones.
  if (getHeldWorkout()) return;

  log.info(
    `Found live workout ${session.sessionID}, which ${end ? `ended at ${end}` : 'goes on'}.`,
  );
  if (!ongoing.endTime) {
    const name = 'customRedirectBasedOnOrigin';
    recordMetricWithActivityOrigin(session.activitySessionOrigin, [name], 'Count', 1);
  }
  if (end) return setAside(ongoing, personId, end);

  const workout = takeUp(ongoing, personId);
  holdWorkout(workout);
  await advance(workout, session.pauseStartTime ? 'foundPaused' : 'foundRunning');
  if (session.activitySessionOrigin === ActivitySessionOrigin.DataSync) await rebase();
}
