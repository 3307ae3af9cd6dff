import { ONE_SECOND_MS } from '#platform/utilities';

import type { BandWorkout } from './askBand';
import type { LiveWorkoutSession } from './LiveWorkout';
import { lastChangeOf, lastSeenOf, pauseAt, resumeAt, stopAt } from './sessionChanges';
import type { LiveWorkoutEvent } from './steps';
import { toLiveWorkoutTime } from './stored/times';

export interface BandNews {
  event: LiveWorkoutEvent;
  change: (session: LiveWorkoutSession) => LiveWorkoutSession;
}

/** The band counts whole seconds, and its answer takes a moment. */
const TOLERANCE_MS = 2 * ONE_SECOND_MS;

/** How long the band was paused, up to its latest event, without the phone knowing. */
function findMissedPause(session: LiveWorkoutSession, band: BandWorkout): number {
  const event = Date.parse(band.sessionEventTimestamp);
  const activeSince = band.state === 'Active' ? Date.now() - event : 0;
  const active = band.sessionActiveDuration * ONE_SECOND_MS - activeSince;

  const start = Date.parse(band.sessionStartTimestamp);
  const paused = session.pauseTimes.reduce(
    (sum, pause) => sum + Date.parse(pause.pauseEndTime) - Date.parse(pause.pauseStartTime),
    0,
  );
  return event - start - paused - active;
}

function correctStart(session: LiveWorkoutSession, band: BandWorkout): BandNews[] {
  // The band may have waited for the phone to hear of it.
  const startTime = band.sessionStartTimestamp;
  if (band.sessionUUID !== session.sessionID || startTime >= session.startTime) return [];
  return [{ event: 'corrected', change: (latest) => ({ ...latest, startTime }) }];
}

function correctPauses(session: LiveWorkoutSession, band: BandWorkout): BandNews[] {
  const missed = findMissedPause(session, band);
  if (session.pauseStartTime || missed <= TOLERANCE_MS) return [];

  const pauseEndTime = band.sessionEventTimestamp;
  const pauseStartTime = toLiveWorkoutTime(Date.parse(pauseEndTime) - missed);
  const add = (latest: LiveWorkoutSession) => ({
    ...latest,
    pauseTimes: [...latest.pauseTimes, { pauseStartTime, pauseEndTime }],
  });
  return [{ event: 'corrected', change: add }];
}

/**
 * What the band has made of its workout since the phone has last heard of it. The band isn't told of
 * a pause or resume on the phone, so the later of the two wins.
 */
export function followBand(session: LiveWorkoutSession, band: BandWorkout): BandNews[] {
  const { sessionUUID, sessionStartTimestamp, sessionEventTimestamp: time, state } = band;

  // A band has one workout at a time: by then, this one was over.
  const hasBegunAnother =
    sessionUUID !== session.sessionID && sessionStartTimestamp > session.startTime;
  if (hasBegunAnother) {
    return [{ event: 'stopped', change: (latest) => stopAt(latest, sessionStartTimestamp) }];
  }

  const isNews = time > lastChangeOf(session);
  const corrections = [
    ...correctStart(session, band),
    ...(isNews && sessionUUID === session.sessionID ? correctPauses(session, band) : []),
  ];
  if (state === 'Idle') {
    // One that ended before this began says only that the band knows nothing of this.
    const end = time > session.startTime ? time : lastSeenOf(session);
    return [...corrections, { event: 'stopped', change: (latest) => stopAt(latest, end) }];
  }
  if (!isNews) return corrections;

  return state === 'Paused'
    ? [...corrections, { event: 'paused', change: (latest) => pauseAt(latest, time) }]
    : [...corrections, { event: 'resumed', change: (latest) => resumeAt(latest, time) }];
}
