/**
 * The person has changed or deleted the session on its page, and the service has that: what waited
 * for it is dropped, or it would undo the change.
 *
 * Not built yet: none waits.
 */
export function endWaitingRecord(_sessionId: string): Promise<void> {
  return Promise.resolve();
}
