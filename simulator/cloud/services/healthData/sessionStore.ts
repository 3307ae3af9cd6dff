import { simulatedState } from '#simulator/state';

import type { RecordSource } from './recordStore';

export interface Pause {
  pauseStartTime: string;
  pauseEndTime: string;
}

/** A workout, as it was sent. What its summary says is worked out when it is read. */
export interface NewSession {
  id: string;
  /** As ISO 8601 text, as the end is. */
  startTime: string;
  endTime: string;
  /** A member of `SessionSubtype`. */
  sessionSubtype: string;
  /** In hours. */
  localTimeOffset: number;
  dataSource: RecordSource;
  /** A member of `CreationType`. */
  creationType: string;
  activityPause?: readonly Pause[] | null;
  activitySessionOrigin?: string | null;
  labsHealthContentId?: string | null;
  /** In the form of the input. */
  workoutsAIMovementsV2?: unknown;
}

export interface StoredSession extends NewSession {
  /** "1" at first, and one more after each change. */
  version: string;
}

const sessionsByPerson = simulatedState<Record<string, readonly StoredSession[]>>(
  'cloud.healthData.sessions',
  () => ({}),
);

function setSessions(personId: string, sessions: readonly StoredSession[]) {
  sessionsByPerson.update((all) => ({ ...all, [personId]: sessions }));
}

/** The earliest start comes first. */
export function sessionsOf(personId: string): readonly StoredSession[] {
  return sessionsByPerson.get()[personId] ?? [];
}

export function findSession(personId: string, id: string): StoredSession | undefined {
  return sessionsOf(personId).find((session) => session.id === id);
}

/** One that is known already is replaced, and gets the next version. Answers it as stored. */
export function putSession(personId: string, session: NewSession): StoredSession {
  const known = findSession(personId, session.id);
  const stored = { ...session, version: String(Number(known?.version ?? 0) + 1) };
  const others = sessionsOf(personId).filter((other) => other !== known);
  setSessions(
    personId,
    [...others, stored].sort((a, b) => Date.parse(a.startTime) - Date.parse(b.startTime)),
  );
  return stored;
}

export function deleteSessions(
  personId: string,
  isMeant: (session: StoredSession) => boolean,
): void {
  setSessions(
    personId,
    sessionsOf(personId).filter((session) => !isMeant(session)),
  );
}
