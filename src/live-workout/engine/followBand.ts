import { ONE_SECOND_MS } from '#platform/utilities';

import type { BandWorkout } from './askBand';
import type { LiveWorkoutPause, LiveWorkoutSession, LiveWorkoutTime } from './LiveWorkout';
import { lastSeenOf, stopAt } from './sessionChanges';
import type { LiveWorkoutEvent } from './steps';
import { sanitizePauseTimes, toLiveWorkoutTime } from './stored/times';

interface BandNews {
  event: LiveWorkoutEvent;
  /** The session after the event. */
  session: LiveWorkoutSession;
}

interface Change {
  time: LiveWorkoutTime;
  isPause: boolean;
}

const changesOf = ({ pauseStartTime, pauseEndTime }: LiveWorkoutPause): Change[] => [
  { time: pauseStartTime, isPause: true },
  { time: pauseEndTime, isPause: false },
];

/**
 * Finds the pauses that the phone has missed. The band counts each pause, resume and stop, so its
 * number tells how many there were. Several pauses become one, as only their total length is known.
 */
function findMissedPauses(session: LiveWorkoutSession, band: BandWorkout): LiveWorkoutPause[] {
  const knownChanges = Number(session.versionSequenceNumber);
  const wasPaused = knownChanges % 2 === 1;
  const missedChanges = Number(band.sequenceID) - knownChanges;
  // If there was only one change after the first pause began, it ended that pause.
  const changesAfterPause = wasPaused ? missedChanges : missedChanges - 1;
  if (changesAfterPause < 1) return [];

  const known = session.bandChangeTime ?? band.sessionStartTimestamp;
  const latest = Date.parse(band.sessionEventTimestamp);
  const active = band.sessionActiveDuration - (session.sessionActiveDuration ?? 0);
  const length = Math.max(0, latest - Date.parse(known) - active * ONE_SECOND_MS);

  const openSince = wasPaused ? known : session.pauseStartTime;
  // The pause can't have lasted until the stop, as the workout would have ended when it began.
  const likelyEnd = openSince ? Date.parse(openSince) + length : latest - ONE_SECOND_MS;
  const end = changesAfterPause === 1 ? latest : likelyEnd;
  return [
    { pauseStartTime: toLiveWorkoutTime(end - length), pauseEndTime: toLiveWorkoutTime(end) },
  ];
}

/** The devices don't tell each other about a pause or resume, so the latest one counts. */
function addChanges(session: LiveWorkoutSession, news: readonly Change[]): LiveWorkoutSession {
  const changes = [...sanitizePauseTimes(session.pauseTimes).flatMap(changesOf), ...news];
  if (session.pauseStartTime) changes.push({ time: session.pauseStartTime, isPause: true });
  changes.sort((one, other) => Date.parse(one.time) - Date.parse(other.time));

  const pauseTimes: LiveWorkoutPause[] = [];
  let pauseStartTime: LiveWorkoutTime | undefined;
  for (const { time, isPause } of changes) {
    if (isPause) {
      pauseStartTime ??= time;
    } else if (pauseStartTime) {
      pauseTimes.push({ pauseStartTime, pauseEndTime: time });
      pauseStartTime = undefined;
    }
  }
  const sessionState = pauseStartTime ? 'inactive' : 'active';
  return { ...session, sessionState, pauseTimes, pauseStartTime };
}

const stop = (session: LiveWorkoutSession, time: LiveWorkoutTime): BandNews => ({
  event: 'stopped',
  session: stopAt(session, time),
});

/** Adds what has happened to the workout on the band since the phone last heard of it. */
export function followBand(session: LiveWorkoutSession, band: BandWorkout): BandNews {
  const { sessionStartTimestamp: start, sessionEventTimestamp: time, state } = band;
  const isSame = band.sessionUUID === session.sessionID;
  // A band only has one workout at a time, so this one had ended by then.
  if (!isSame && start > session.startTime) return stop(session, start);
  // The band doesn't know this workout.
  if (!isSame && state === 'Idle' && time < session.startTime) {
    return stop(session, lastSeenOf(session));
  }

  const latest = state === 'Idle' ? [] : [{ time, isPause: state === 'Paused' }];
  const changed: LiveWorkoutSession = {
    ...addChanges(session, [...findMissedPauses(session, band).flatMap(changesOf), ...latest]),
    // The workout may have begun on the band before the phone heard of it.
    startTime: isSame && start < session.startTime ? start : session.startTime,
    versionSequenceNumber: band.sequenceID,
    bandChangeTime: time,
    sessionActiveDuration: band.sessionActiveDuration,
  };
  if (state === 'Idle') return stop(changed, time);
  if (!changed.pauseStartTime === !session.pauseStartTime) {
    return { event: 'corrected', session: changed };
  }
  return { event: changed.pauseStartTime ? 'paused' : 'resumed', session: changed };
}
