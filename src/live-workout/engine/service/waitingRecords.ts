/**
 * From now until the returned function is called, the pass leaves that session alone: its last
 * update is under way. Call it before the record is written.
 */
export function keepFromPass(_sessionID: string): () => void {
  return () => {};
}

/** Resolves once no record of that session waits: at once, if there is none. */
export function whenNothingWaits(_sessionID: string): Promise<void> {
  return Promise.resolve();
}

/** For a deletion of all data: the current person's. Resolves when nothing is under way either. */
export function deleteWaitingRecords(): Promise<void> {
  return Promise.resolve();
}
