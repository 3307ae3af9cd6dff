import { createCustomError, range } from '#platform/utilities';

const ID_COUNT = 1000;

const NoFreeNotificationIdError = createCustomError('NoFreeNotificationIdError');

/** When each notice that this run has scheduled is due, by its id. */
const dueTimes = new Map<string, number>();

/** A random id that no pending notice has: the phone would replace that one by the new one. */
export function drawNotificationId(): string {
  const now = Date.now();
  const free = range(0, ID_COUNT)
    .map(String)
    .filter((id) => (dueTimes.get(id) ?? -Infinity) < now);

  const id = free[Math.floor(Math.random() * free.length)];
  if (id === undefined) throw new NoFreeNotificationIdError(`${ID_COUNT} notices are pending.`);
  return id;
}

export function holdNotificationId(id: string, dueTime: number): void {
  dueTimes.set(id, dueTime);
}

export function releaseNotificationId(id: string): void {
  dueTimes.delete(id);
}
