// How each event changes a workout. All times are texts in the same form, so they can be compared.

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

/**
 * Counts a change on the phone, except for the band's workouts: the band isn't told about it, and
 * uses its own count.
 */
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

/** When the workout began, or was last paused or resumed. */
function lastChangeOf(session: LiveWorkoutSession): LiveWorkoutTime {
  return session.pauseStartTime ?? session.pauseTimes.at(-1)?.pauseEndTime ?? session.startTime;
}

/** The latest time at which the workout is known to have been running. */
export function lastSeenOf(session: LiveWorkoutSession): LiveWorkoutTime {
  const change = lastChangeOf(session);
  const event = session.lastEventTimestamp ?? change;
  return event > change ? event : change;
}

/**
 * Where to end a workout that has exceeded the longest time. If there was no sign of it for long,
 * it was forgotten or the phone was off, so it ends at the last sign.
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

/**
 * Keeps the end within the lengths that the service accepts. The clock may have been set back, or
 * the workout forgotten.
 */
function findPossibleEnd(session: LiveWorkoutSession, time: LiveWorkoutTime): LiveWorkoutTime {
  if (time <= session.startTime) return lastSeenOf(session);
  return endOfOverlong(session, Date.parse(time)) ?? time;
}

/** Ends the workout. If it's paused, it was over when the pause began. */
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

/** Creates the session from what a restart finds in storage. */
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
    // If the origin is missing, the person can end the workout on its page.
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

/** The data that the service gets, or that wait if it can't be reached. */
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
