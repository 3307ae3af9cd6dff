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

/** How far the person's band has told how they moved up to `end`. It may have been off by then. */
function measuredUntil(personId: string, end: number): number {
  return recordsOf(personId, 'ActivityIntensityDuration')
    .filter(({ startTime }) => Date.parse(startTime) < end)
    .reduce(
      (latest, { startTime, amount }) => Math.max(latest, Date.parse(startTime) + Number(amount)),
      -Infinity,
    );
}

/** How long the workout ran between these times. Only the part of a pause that lies there counts. */
export function activeTimeOf({ activityPause }: StoredSession, start: number, end: number): number {
  const within = (time: string | null) =>
    time === null ? end : Math.min(end, Math.max(start, Date.parse(time)));
  const paused = (activityPause ?? []).reduce(
    (sum, pause) => sum + within(pause.pauseEndTime) - within(pause.pauseStartTime),
    0,
  );
  return Math.max(0, end - start - paused);
}

function measuresOf(personId: string, session: StoredSession, start: number, end: number) {
  const heartRates = recordsOf(personId, 'HeartRate')
    .map((record) => ({ at: Date.parse(record.startTime), value: Number(record.amount) }))
    .filter(({ at }) => at >= start && at < end)
    // Each reading holds until the next one. Those of a pause don't count.
    .map((reading, index, all) => ({
      ...reading,
      time: activeTimeOf(session, reading.at, all[index + 1]?.at ?? end),
    }))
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
  const endTime = new Date(end).toISOString();
  return { ...session, ...measuresOf(personId, session, start, end), endTime };
}
