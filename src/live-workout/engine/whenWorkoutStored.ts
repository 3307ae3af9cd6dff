/**
 * Resolves as soon as nothing of that session is held or waiting any more, which may be after a
 * restart: whether the health data service has it.
 *
 * Not built yet: no session is known.
 */
export function whenWorkoutStored(_sessionId: string): Promise<boolean> {
  return Promise.resolve(false);
}
