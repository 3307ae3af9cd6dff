import * as v from 'valibot';

import {
  createCustomError,
  describeError,
  range,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from './log';

const KEY = 'pendingNotificationIds';
const ID_COUNT = 1000;

const NoFreeNotificationIdError = createCustomError('NoFreeNotificationIdError');

/** When each pending notification is due, by its id. */
const dueTimes = new Map<string, number>();

let restoring: Promise<void> | undefined;
let saving: Promise<void> | undefined;

async function readStoredIds(): Promise<void> {
  const stored = (await readStoredJson(KEY, v.record(v.string(), v.number()))) ?? {};
  for (const [id, dueTime] of Object.entries(stored)) {
    if (!dueTimes.has(id)) dueTimes.set(id, dueTime);
  }
}

function restore(): Promise<void> {
  restoring ??= readStoredIds().catch((error: unknown) => {
    // The load has failed, so the next caller tries again.
    restoring = undefined;
    throw error;
  });
  return restoring;
}

async function write(): Promise<void> {
  // The stored ids are needed first. Otherwise, the notifications of earlier runs would be
  // forgotten.
  await restore();
  saving = undefined;
  const pending = Array.from(dueTimes).filter(([, dueTime]) => dueTime >= Date.now());
  if (pending.length === 0) await RivuzePersistentStorage.removeItem(KEY);
  else await RivuzePersistentStorage.setItem(KEY, JSON.stringify(Object.fromEntries(pending)));
}

/** Stores the ids, once for all simultaneous changes. */
function save(): void {
  saving ??= write().catch((error: unknown) => {
    saving = undefined;
    log.error(`The ids of pending notices were not stored: ${describeError(error)}`);
  });
}

/**
 * Loads the ids of notifications from earlier runs. Call it at the start, before any is planned.
 */
export async function restoreNotificationIds(): Promise<void> {
  try {
    await restore();
  } catch (error) {
    log.error(`The ids of pending notices were not read: ${describeError(error)}`);
  }
}

/** A random id that no pending notification has, because the phone would replace that one. */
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
  save();
}

/** Whether the id of a notification that was due then now belongs to another pending one. */
export function hasPassedOnId(id: string, dueTime: number): boolean {
  const now = Date.now();
  return dueTime < now && (dueTimes.get(id) ?? -Infinity) >= now;
}

/**
 * Whether the id of a notification that is due at exactly that time belongs to another pending one.
 */
export function isIdOfAnother(id: string, dueTime: number): boolean {
  const held = dueTimes.get(id) ?? -Infinity;
  return held >= Date.now() && held !== dueTime;
}

export function releaseNotificationId(id: string): void {
  dueTimes.delete(id);
  save();
}
