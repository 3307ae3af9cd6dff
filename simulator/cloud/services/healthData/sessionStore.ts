import { DateTime } from 'luxon';

import { workoutsOn } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { hiddenIn } from './history';
import type { RecordSource } from './recordStore';
import { carryOutDeletions, whenDeleted } from './slices/dataDeletion';

export interface Pause {
  pauseStartTime: string;
  /** The end of the pause. Null while it lasts. */
  pauseEndTime: string | null;
}

/** A workout, as it was sent. What its summary says is worked out when it is read. */
export interface NewSession {
  id: string;
  /** The start as ISO 8601 text, like the end. */
  startTime: string;
  endTime: string;
  /** A member of `SessionSubtype`. */
  sessionSubtype: string;
  /** What it was when the band measured it: its pulse stays, whatever the person calls it. */
  measuredAs?: string;
  /** The offset in hours. */
  localTimeOffset: number;
  dataSource: RecordSource;
  /** A member of `CreationType`. */
  creationType: string;
  activityPause?: readonly Pause[] | null;
  activitySessionOrigin?: string | null;
  labsHealthContentId?: string | null;
  /** The movements in the form of the input. */
  workoutsAIMovementsV2?: unknown;
  /** The counted repetitions, which only a check-in has. */
  repetitions?: readonly { exercise: string; totalReps: number; goodFormReps: number }[];
}

export interface StoredSession extends NewSession {
  /** The version of the session: "1" at first, and one more after each change. */
  version: string;
}

const sessionsByPerson = simulatedState<Record<string, readonly StoredSession[]>>(
  'cloud.healthData.sessions',
  () => ({}),
);

/**
 * The ids of workouts of the history that were changed or deleted. Changed ones are stored here
 * from then on.
 */
const takenFromHistory = simulatedState<readonly string[]>(
  'cloud.healthData.sessionsTakenFromHistory',
  () => [],
);

const HISTORY_ID = /^history\/.+\/(\d{4}-\d\d-\d\d)\/\d+$/;

const byStart = (a: NewSession, b: NewSession) => Date.parse(a.startTime) - Date.parse(b.startTime);

function historyOn(personId: string, day: DateTime): StoredSession[] {
  const isHidden = hiddenIn(personId);
  return workoutsOn(personId, day)
    .filter(({ start }) => !isHidden(start))
    .map(({ start, end, pauses, place, ...kind }) => ({
      ...kind,
      measuredAs: kind.creationType === 'Manual' ? undefined : kind.sessionSubtype,
      id: `history/${personId}/${day.toISODate()}/${place}`,
      version: '1',
      startTime: new Date(start).toISOString(),
      endTime: new Date(end).toISOString(),
      localTimeOffset: DateTime.fromMillis(start).offset / 60,
      dataSource: { type: 'Rossel', identifier: 'Unknown' },
      activityPause: pauses.map((pause) => ({
        pauseStartTime: new Date(pause.start).toISOString(),
        pauseEndTime: new Date(pause.end).toISOString(),
      })),
    }))
    .filter(({ id }) => !takenFromHistory.get().includes(id));
}

function takeFromHistory(id: string) {
  if (HISTORY_ID.test(id)) takenFromHistory.update((ids) => [...new Set(ids).add(id)]);
}

function setSessions(personId: string, sessions: readonly StoredSession[]) {
  sessionsByPerson.update((all) => ({ ...all, [personId]: sessions }));
}

/** The sessions that were sent or changed, without the history. The earliest start comes first. */
export function sessionsOf(personId: string): readonly StoredSession[] {
  carryOutDeletions();
  return sessionsByPerson.get()[personId] ?? [];
}

/** All sessions that start on that day, with the history. The earliest start comes first. */
export function sessionsOn(personId: string, day: DateTime): StoredSession[] {
  const [first, last] = [day.startOf('day').toMillis(), day.endOf('day').toMillis()];
  const stored = sessionsOf(personId).filter(({ startTime }) => {
    const start = Date.parse(startTime);
    return start >= first && start <= last;
  });
  return [...historyOn(personId, day), ...stored].sort(byStart);
}

export function findSession(personId: string, id: string): StoredSession | undefined {
  const date = HISTORY_ID.exec(id)?.[1];
  const history = date ? historyOn(personId, DateTime.fromISO(date)) : [];
  return [...sessionsOf(personId), ...history].find((session) => session.id === id);
}

/**
 * Stores a session and answers it as stored. A known session is replaced, and gets the next
 * version.
 */
export function putSession(personId: string, session: NewSession): StoredSession {
  const known = findSession(personId, session.id);
  const stored = { ...session, version: String(Number(known?.version ?? 0) + 1) };
  const others = sessionsOf(personId).filter((other) => other !== known);
  takeFromHistory(session.id);
  setSessions(personId, [...others, stored].sort(byStart));
  return stored;
}

/**
 * Changes a session as another phone of the person does, so that this phone's version becomes
 * outdated.
 */
export function changeSession(
  personId: string,
  id: string,
  changes: Partial<Omit<NewSession, 'id'>>,
): StoredSession {
  const known = findSession(personId, id);
  if (!known) throw new Error(`There is no session "${id}".`);
  return putSession(personId, { ...known, ...changes });
}

export function deleteSession(personId: string, id: string): void {
  takeFromHistory(id);
  deleteSessions(personId, (session) => session.id === id);
}

function deleteSessions(personId: string, isMeant: (session: StoredSession) => boolean): void {
  setSessions(
    personId,
    sessionsOf(personId).filter((session) => !isMeant(session)),
  );
}

whenDeleted('ALL_DATA', (personId, before) =>
  deleteSessions(personId, ({ startTime }) => Date.parse(startTime) <= before),
);
