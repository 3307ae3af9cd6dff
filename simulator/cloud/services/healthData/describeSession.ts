/*
 * Turns a stored session into the object that the GraphQL fields are read from. The active time is
 * divided among three intensities, and the points follow from these parts. The effort and the band
 * figures rest on what measuredPart answers, while totalDuration and activeTime rest on the
 * session as it is stored.
 */
import { DateTime } from 'luxon';

import { bandFiguresOf } from './activity/bandFiguresOf';
import { describeCheckIn } from './activity/describeCheckIn';
import { activeTimeOf, measuredPart, type MeasuredSession } from './activity/measuredPart';
import { pointsFor, type Intensity } from './activityPoints';
import type { StoredSession } from './sessionStore';
import { readMovements } from './slices/workoutMovements';

/** How a workout's active time is divided among the intensities, where no band has measured it. */
const SHARES: Record<'gentle' | 'usual' | 'hard', Record<Intensity, number>> = {
  gentle: { light: 0.6, moderate: 0.4, intense: 0 },
  usual: { light: 0.2, moderate: 0.6, intense: 0.2 },
  hard: { light: 0.1, moderate: 0.4, intense: 0.5 },
};

const WITHOUT_POINTS = ['Diving', 'Meditation', 'Sailing'];
const earnsPoints = (subtype: string) => !WITHOUT_POINTS.includes(subtype);

function sharesOf(subtype: string) {
  if (['Golf', 'Housework', 'Stretching', 'Walking', 'Yoga'].includes(subtype))
    return SHARES.gentle;
  // A subtype in neither list, even an unknown one, gets the usual shares.
  return ['Boxing', 'Hiit', 'Running', 'Swimming'].includes(subtype) ? SHARES.hard : SHARES.usual;
}

const duration = (amount: number) => ({ amount, unit: 'Duration_Milliseconds' });
const score = (amount: number) => ({ amount, unit: 'Scalar' });

function timesOf(session: StoredSession) {
  const [start, end] = [Date.parse(session.startTime), Date.parse(session.endTime)];
  return { total: end - start, active: activeTimeOf(session, start, end) };
}

/** How long a workout was at each intensity, and what that earns. */
export function effortOf(session: MeasuredSession) {
  const { active } = timesOf(session);
  // Shares on the session itself come first, then those of the subtype that it was measured as,
  // then those of its own subtype.
  const shares = session.shares ?? sharesOf(session.measuredAs ?? session.sessionSubtype);
  const timeAt = (intensity: Intensity) => Math.round(active * shares[intensity]);
  // Whether points are earned depends on sessionSubtype, even where measuredAs chose the shares.
  // With the hard shares, 12 active minutes are 1.2 light, 4.8 moderate and 6 intense ones, which
  // earn 0, 5 and 12 points.
  const pointsAt = (intensity: Intensity) =>
    earnsPoints(session.sessionSubtype) ? pointsFor(intensity, timeAt(intensity)) : 0;
  return { timeAt, pointsAt };
}

function summaryOf(personId: string, session: StoredSession) {
  const { total, active } = timesOf(session);
  const measured = measuredPart(personId, session);
  const { timeAt, pointsAt } = effortOf(measured);
  const hasPoints = earnsPoints(session.sessionSubtype);

  // The session score adds up the rounded scores, so it agrees with the three beside it. For a
  // subtype that earns nothing it is null, while those three are 0.
  return {
    __typename: 'ActivitySessionSummary',
    activitySessionOrigin: session.activitySessionOrigin,
    labsHealthContentId: session.labsHealthContentId,
    activityPause: session.activityPause,
    workoutsAIMovementsV2: readMovements(session.workoutsAIMovementsV2),
    // Left as a function, which GraphQL's default resolver calls when a query asks for the field.
    // Otherwise it isn't worked out.
    checkInWorkout: () => describeCheckIn(personId, session),
    ...bandFiguresOf(measured, timeAt),
    totalDuration: duration(total),
    activeTime: duration(active),
    lightActivityDuration: duration(timeAt('light')),
    moderateActivityDuration: duration(timeAt('moderate')),
    intenseActivityDuration: duration(timeAt('intense')),
    lightActivityScore: score(pointsAt('light')),
    moderateActivityScore: score(pointsAt('moderate')),
    intenseActivityScore: score(pointsAt('intense')),
    scoreType: hasPoints ? 'Activity' : 'None',
    sessionScore: hasPoints
      ? score(pointsAt('light') + pointsAt('moderate') + pointsAt('intense'))
      : null,
  };
}

/** A stored session as the schema's `Session`. */
export function describeSession(personId: string, session: StoredSession) {
  // The offset in hours becomes whole minutes for luxon: 5.5 becomes 330. This makes dayString the
  // local day: a start at 23:30 UTC with an offset of 2 belongs to the next day.
  const start = DateTime.fromISO(session.startTime).toUTC(Math.round(session.localTimeOffset * 60));
  // The spread comes first, so that the fields below win over stored ones of the same name.
  return {
    ...session,
    type: 'Activity',
    dayString: start.toISODate(),
    sessionSummary: summaryOf(personId, session),
  };
}
