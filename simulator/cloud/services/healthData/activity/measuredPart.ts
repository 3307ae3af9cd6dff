import { recordsOf } from '../recordStore';
import type { StoredSession } from '../sessionStore';

/** The time until which the person's band has told how they moved. */
function measuredUntil(personId: string): number {
  return recordsOf(personId, 'ActivityIntensityDuration').reduce(
    (latest, { startTime, amount }) => Math.max(latest, Date.parse(startTime) + Number(amount)),
    -Infinity,
  );
}

/**
 * The part of a workout that can be judged. One that the phone leads is sent while it runs, ahead of
 * the band's records: its points and heart rates come with those.
 */
export function measuredPart(personId: string, session: StoredSession): StoredSession {
  // Workouts of the history were measured long ago, and have no origin.
  if (session.creationType !== 'LiveWorkout' || !session.activitySessionOrigin) return session;

  const { startTime, endTime } = session;
  const until = measuredUntil(personId);
  if (until >= Date.parse(endTime)) return session;
  if (until <= Date.parse(startTime)) return { ...session, endTime: startTime };
  return { ...session, endTime: new Date(until).toISOString() };
}
