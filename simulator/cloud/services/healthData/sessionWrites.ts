import { simulatedState } from '#simulator/state';

interface SessionWrite {
  operation: 'create' | 'update' | 'delete';
  personId: string;
  id: string;
  /** The version after the write. For a deleted session, it's the last one. */
  version: string;
  endTime: string;
}

const KEPT = 500;

const writes = simulatedState<readonly SessionWrite[]>('cloud.healthData.sessionWrites', () => []);

/**
 * The sessions that applications have written, the oldest first. Writes that were refused or
 * changed nothing are left out.
 */
export function sessionWritesOf(personId: string, id?: string): readonly SessionWrite[] {
  return writes
    .get()
    .filter((write) => write.personId === personId && (id === undefined || write.id === id));
}

export function noteSessionWrite(write: SessionWrite): void {
  writes.update((earlier) => [...earlier, write].slice(-KEPT));
}
