import type { Intensity } from '../activityPoints';
import type { Reading } from '../dataPoints';
import { recordsOf } from '../recordStore';
import type { StoredSession } from '../sessionStore';
import { profileOf } from '../slices/profile';

/** A workout with what the band has measured in it, if it has. */
export interface MeasuredSession extends StoredSession {
  heartRates?: readonly Reading[];
  /** How its time is divided among the intensities. */
  shares?: Record<Intensity, number>;
}

const isoOf = (time: number) => new Date(time).toISOString();

/** How far the person's band has told how they moved up to `end`. It may have been off by then. */
function measuredUntil(personId: string, end: number): number {
  return recordsOf(personId, 'ActivityIntensityDuration')
    .filter(({ startTime }) => Date.parse(startTime) < end)
    .reduce(
      (latest, { startTime, amount }) => Math.max(latest, Date.parse(startTime) + Number(amount)),
      -Infinity,
    );
}

/** The session's times. Only the part of a pause that lies within the session counts. */
export function timesOf({ startTime, endTime, activityPause }: StoredSession) {
  const [start, end] = [Date.parse(startTime), Date.parse(endTime)];
  const within = (time: string | null) =>
    time === null ? end : Math.min(end, Math.max(start, Date.parse(time)));
  const paused = (activityPause ?? []).reduce(
    (sum, pause) => sum + within(pause.pauseEndTime) - within(pause.pauseStartTime),
    0,
  );
  return { total: end - start, active: Math.max(0, end - start - paused) };
}

function measuresOf(personId: string, session: StoredSession, start: number, end: number) {
  // Each reading holds until the next one. Those of a pause don't count.
  const timeFrom = (at: number, until = end) =>
    timesOf({ ...session, startTime: isoOf(at), endTime: isoOf(until) }).active;
  const heartRates = recordsOf(personId, 'HeartRate')
    .map((record) => ({ at: Date.parse(record.startTime), value: Number(record.amount) }))
    .filter(({ at }) => at >= start && at < end)
    .map((reading, index, all) => ({ ...reading, time: timeFrom(reading.at, all[index + 1]?.at) }))
    .filter(({ time }) => time > 0);
  if (heartRates.length === 0) return {};

  // The application shows intensities by the same limits, and takes an unknown age for 30.
  const birthYear = profileOf(personId)?.birthYear;
  const highest = 220 - (birthYear ? new Date(start).getFullYear() - birthYear : 30);
  const timeAbove = (least: number) =>
    heartRates.reduce((sum, { value, time }) => sum + (value >= least * highest ? time : 0), 0);
  const shareFrom = (least: number) => timeAbove(least) / timeAbove(0);
  const [active, intense] = [shareFrom(0.5), shareFrom(0.7)];
  return { heartRates, shares: { light: 1 - active, moderate: active - intense, intense } };
}

/**
 * The part of a workout that can be judged. One that the phone leads is sent while it runs, ahead of
 * the band's records: its points and heart rates come with those.
 */
export function measuredPart(personId: string, session: StoredSession): MeasuredSession {
  // Workouts of the history were measured long ago, and have no origin.
  if (session.creationType !== 'LiveWorkout' || !session.activitySessionOrigin) return session;

  const [start, last] = [Date.parse(session.startTime), Date.parse(session.endTime)];
  const end = Math.max(start, Math.min(last, measuredUntil(personId, last)));
  return { ...session, ...measuresOf(personId, session, start, end), endTime: isoOf(end) };
}
