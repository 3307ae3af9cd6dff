// What each event makes of a workout. Times are texts of one form, so they compare as they are.

import { ActivitySessionOrigin, type SessionDataSource } from '#biometrics/requests';

import { liveWorkoutDurations } from './durations';
import {
  LiveWorkoutSessionType,
  type LiveWorkoutPause,
  type LiveWorkoutSession,
  type LiveWorkoutTime,
} from './LiveWorkout';
import type { OngoingLiveWorkout } from './stored/readOngoing';
import { incrementLiveWorkoutVersionId } from './stored/sessionRules';
import { filterOutIllegalPauseTimes, toLiveWorkoutTime } from './stored/times';
import type { UnsavedLiveWorkout } from './stored/unsaved';

/** The band isn't told what the phone does, and refers to its own count. */
function countChange({ activitySessionOrigin, versionSequenceNumber }: LiveWorkoutSession): string {
  return activitySessionOrigin === ActivitySessionOrigin.DataSync
    ? versionSequenceNumber
    : incrementLiveWorkoutVersionId(versionSequenceNumber);
}

function pausesUntil(
  { pauseTimes, pauseStartTime }: Pick<LiveWorkoutSession, 'pauseTimes' | 'pauseStartTime'>,
  pauseEndTime: LiveWorkoutTime,
): readonly LiveWorkoutPause[] {
  return pauseStartTime ? [...pauseTimes, { pauseStartTime, pauseEndTime }] : pauseTimes;
}

/** When it began, or was last paused or resumed. */
function lastChangeOf(session: LiveWorkoutSession): LiveWorkoutTime {
  return session.pauseStartTime ?? session.pauseTimes.at(-1)?.pauseEndTime ?? session.startTime;
}

/** The latest moment at which it is known to have gone on. */
export function lastSeenOf(session: LiveWorkoutSession): LiveWorkoutTime {
  const change = lastChangeOf(session);
  const event = session.lastEventTimestamp ?? change;
  return event > change ? event : change;
}

/**
 * Where a workout ends that has gone on for longer than any may. If nobody has seen it for long, it
 * was forgotten, or the phone was off: it ends where it was last seen.
 */
export function endOfOverlong(
  session: LiveWorkoutSession,
  now = Date.now(),
): LiveWorkoutTime | null {
  const { longestWorkout, updatePeriod } = liveWorkoutDurations;
  const limit = Date.parse(session.startTime) + longestWorkout;
  if (now <= limit) return null;

  const lastSeen = lastSeenOf(session);
  const wasWatched = limit - Date.parse(lastSeen) <= 2 * updatePeriod;
  return wasWatched ? toLiveWorkoutTime(limit) : lastSeen;
}

export function pauseAt(session: LiveWorkoutSession, time: LiveWorkoutTime): LiveWorkoutSession {
  return {
    ...session,
    sessionState: 'inactive',
    pauseStartTime: time,
    versionSequenceNumber: countChange(session),
  };
}

export function resumeAt(session: LiveWorkoutSession, time: LiveWorkoutTime): LiveWorkoutSession {
  return {
    ...session,
    sessionState: 'active',
    pauseTimes: pausesUntil(session, time),
    pauseStartTime: undefined,
    versionSequenceNumber: countChange(session),
  };
}

/** The service takes no other length: a clock may have been set back, or the workout forgotten. */
function findPossibleEnd(session: LiveWorkoutSession, time: LiveWorkoutTime): LiveWorkoutTime {
  if (time <= session.startTime) return lastSeenOf(session);
  return endOfOverlong(session, Date.parse(time)) ?? time;
}

/** A workout that is ended in a pause was over when that began. */
function findEnd(session: LiveWorkoutSession, time: LiveWorkoutTime): LiveWorkoutTime {
  const end = findPossibleEnd(session, time);
  const lastPause = pausesUntil(session, end).at(-1);
  const isInPause =
    lastPause !== undefined &&
    lastPause.pauseStartTime > session.startTime &&
    lastPause.pauseStartTime < end &&
    lastPause.pauseEndTime >= end;
  return isInPause ? lastPause.pauseStartTime : end;
}

export function stopAt(
  session: LiveWorkoutSession,
  time: LiveWorkoutTime,
  sessionState: 'inactive' | 'autoStopped' = 'inactive',
): LiveWorkoutSession {
  const endTime = findEnd(session, time);
  return {
    ...session,
    sessionState,
    endTime,
    pauseTimes: filterOutIllegalPauseTimes(pausesUntil(session, endTime), endTime),
    pauseStartTime: undefined,
    versionSequenceNumber: countChange(session),
  };
}

/** As a restart finds it. */
export function toSession(ongoing: OngoingLiveWorkout): LiveWorkoutSession {
  const common = {
    sessionID: ongoing.sessionID,
    activityType: ongoing.activityType,
    startTime: ongoing.startTime,
    localTimeOffset: ongoing.localTimeOffset ?? undefined,
    sessionState: ongoing.pauseStartTime ? ('inactive' as const) : ('active' as const),
    pauseTimes: ongoing.pauseTimes,
    pauseStartTime: ongoing.pauseStartTime ?? undefined,
    contentID: ongoing.contentId ?? undefined,
    requestID: ongoing.requestID ?? undefined,
    // The person can then end it on its page.
    activitySessionOrigin: ongoing.activitySessionOrigin ?? ActivitySessionOrigin.ActivityDomain,
    versionSequenceNumber: ongoing.versionSequenceNumber,
    bandChangeTime: ongoing.bandChangeTime ?? undefined,
    sessionActiveDuration: ongoing.sessionActiveDuration ?? undefined,
    lastEventTimestamp: ongoing.lastEventTimestamp ?? undefined,
    scoreType: ongoing.scoreType ?? undefined,
  };
  const { chronelSessionID, version } = ongoing;
  return chronelSessionID && version
    ? {
        ...common,
        type: LiveWorkoutSessionType.TELVO_SESSION,
        chronelSessionID,
        activityVersion: version,
      }
    : { ...common, type: LiveWorkoutSessionType.LOCAL_SESSION };
}

/** What the service is told of it, and what waits if the service can't be told. */
export function toRecord(
  session: LiveWorkoutSession,
  endTime: LiveWorkoutTime,
  personId: string | null,
  dataSource: SessionDataSource | null,
): UnsavedLiveWorkout {
  const isStored = session.type === LiveWorkoutSessionType.TELVO_SESSION;
  return {
    sessionID: session.sessionID,
    startTime: session.startTime,
    localTimeOffset: session.localTimeOffset ?? null,
    endTime,
    activityType: session.activityType,
    pauseTimes: session.pauseTimes,
    chronelSessionID: isStored ? session.chronelSessionID : null,
    version: isStored ? session.activityVersion : null,
    contentId: session.contentID ?? null,
    activitySessionOrigin: session.activitySessionOrigin,
    versionSequenceNumber: session.versionSequenceNumber,
    sessionActiveDuration: session.sessionActiveDuration ?? null,
    lastEventTimestamp: session.lastEventTimestamp ?? null,
    personId,
    dataSource,
  };
}
