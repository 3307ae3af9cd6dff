import { simulatedState } from '#simulator/state';

interface SessionWrite {
  operation: 'create' | 'update' | 'delete';
  personId: string;
  id: string;
  /** After the write. Of a deleted session, its last. */
  version: string;
  endTime: string;
}

const KEPT = 500;

const writes = simulatedState<readonly SessionWrite[]>('cloud.healthData.sessionWrites', () => []);

/** What applications have written, the oldest first. What was refused or changed nothing isn't there. */
export function sessionWritesOf(personId: string, id?: string): readonly SessionWrite[] {
  return writes
    .get()
    .filter((write) => write.personId === personId && (id === undefined || write.id === id));
}

export function noteSessionWrite(write: SessionWrite): void {
  writes.update((earlier) => [...earlier, write].slice(-KEPT));
}
