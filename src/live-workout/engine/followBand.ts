import { ONE_SECOND_MS } from '#platform/utilities';

import type { BandWorkout } from './askBand';
import type { LiveWorkoutPause, LiveWorkoutSession, LiveWorkoutTime } from './LiveWorkout';
import { lastSeenOf, stopAt } from './sessionChanges';
import type { LiveWorkoutEvent } from './steps';
import { sanitizePauseTimes, toLiveWorkoutTime } from './stored/times';

interface BandNews {
  event: LiveWorkoutEvent;
  /** As the event leaves it. */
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
 * Each pause, resume and stop on the band counts one, so the numbers tell how many the phone has
 * missed. Several pauses become one: of them, only the length together is known.
 */
function findMissedPauses(session: LiveWorkoutSession, band: BandWorkout): LiveWorkoutPause[] {
  const knownChanges = Number(session.versionSequenceNumber);
  const wasPaused = knownChanges % 2 === 1;
  const missedChanges = Number(band.sequenceID) - knownChanges;
  // If only one has followed the first pause, that ended it.
  const changesAfterPause = wasPaused ? missedChanges : missedChanges - 1;
  if (changesAfterPause < 1) return [];

  const known = session.bandChangeTime ?? band.sessionStartTimestamp;
  const latest = Date.parse(band.sessionEventTimestamp);
  const active = band.sessionActiveDuration - (session.sessionActiveDuration ?? 0);
  const length = Math.max(0, latest - Date.parse(known) - active * ONE_SECOND_MS);

  const openSince = wasPaused ? known : session.pauseStartTime;
  // One that lasted until the stop would end the workout.
  const likelyEnd = openSince ? Date.parse(openSince) + length : latest - ONE_SECOND_MS;
  const end = changesAfterPause === 1 ? latest : likelyEnd;
  return [
    { pauseStartTime: toLiveWorkoutTime(end - length), pauseEndTime: toLiveWorkoutTime(end) },
  ];
}

/** Neither device is told of a pause or resume on the other: the latest word holds. */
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

/** What the band has made of its workout since the phone has last heard of it. */
export function followBand(session: LiveWorkoutSession, band: BandWorkout): BandNews {
  const { sessionStartTimestamp: start, sessionEventTimestamp: time, state } = band;
  const isSame = band.sessionUUID === session.sessionID;
  // A band has one workout at a time: by then, this one was over.
  if (!isSame && start > session.startTime) return stop(session, start);
  // It knows nothing of this one.
  if (!isSame && state === 'Idle' && time < session.startTime) {
    return stop(session, lastSeenOf(session));
  }

  const latest = state === 'Idle' ? [] : [{ time, isPause: state === 'Paused' }];
  const changed: LiveWorkoutSession = {
    ...addChanges(session, [...findMissedPauses(session, band).flatMap(changesOf), ...latest]),
    // The band may have waited for the phone to hear of it.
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
