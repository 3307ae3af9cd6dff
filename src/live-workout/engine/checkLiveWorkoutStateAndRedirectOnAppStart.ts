import { ActivitySessionOrigin } from '#biometrics/requests';
import { navigate } from '#core/navigation';
import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import { Authentication } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { advance } from './advance';
import type { LiveWorkoutSession, LiveWorkoutTime } from './LiveWorkout';
import { noteHandledRequest } from './liveWorkoutEventHandler';
import { rebase } from './rebase';
import { endOfOverlong, lastSeenOf, stopAt, toSession } from './sessionChanges';
import { getOngoingLiveWorkout, type OngoingLiveWorkout } from './stored/readOngoing';
import { toLiveWorkoutTime } from './stored/times';
import { createWorkout, getHeldWorkout, holdWorkout } from './workouts';

const log = createLogger('LiveWorkoutStoreUtils');

/** Where the player stopped, or the latest update was: who walks goes on without the film. */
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

/** Null if it goes on. */
async function findEnd(session: LiveWorkoutSession): Promise<LiveWorkoutTime | null> {
  // Its video has ended with the application.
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

/** It waits in a record from now on, for its own person. */
function setAside(ongoing: OngoingLiveWorkout, personId: string | null, end: LiveWorkoutTime) {
  const workout = takeUp(ongoing, personId);
  return advance(workout, 'foundStopped', (session) => stopAt(session, end));
}

/** Somebody else's, which nobody has taken up. */
export async function setAsideForeignWorkout(currentPersonId: string | null): Promise<void> {
  const ongoing = await getOngoingLiveWorkout();
  // Without a person it is the present one's.
  if (!ongoing?.personId || ongoing.personId === currentPersonId) return;
  await setAside(ongoing, ongoing.personId, ongoing.endTime ?? lastSeenOf(toSession(ongoing)));
}

async function customRedirectBasedOnOrigin(session: LiveWorkoutSession): Promise<void> {
  const { activitySessionOrigin: origin, activityType: sessionSubtype } = session;
  // On the band it goes on without a page.
  if (origin === ActivitySessionOrigin.DataSync) await rebase();
  else navigate('LiveWorkoutOngoingSessionPage', { sessionSubtype });
}

/** Takes up the workout that an earlier run has left. It does nothing while one is held already. */
export async function checkLiveWorkoutStateAndRedirectOnAppStart(): Promise<void> {
  const ongoing = await getOngoingLiveWorkout();
  if (!ongoing || getHeldWorkout()) return;

  const currentPersonId = await Authentication.getCurrentPersonId();
  const personId = ongoing.personId ?? currentPersonId;
  const session = toSession(ongoing);
  if (session.requestID) noteHandledRequest(session.requestID);
  const end =
    ongoing.endTime ??
    (personId === currentPersonId ? await findEnd(session) : lastSeenOf(session));
  // A person who has begun the next meanwhile finds this one among those that wait.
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
  await customRedirectBasedOnOrigin(session);
}
