import type { NativeNotification, NotificationAuthorizationStatus } from '#native';
import { simulatedState } from '#simulator/state';

import { platform } from './platform';

export interface Notice extends NativeNotification {
  /** When the notice is due, in epoch milliseconds. */
  dueTime: number;
}

interface Tray {
  /** The notices to come, the next first. */
  pending: Notice[];
  /** The shown notices, the newest first. */
  shown: Notice[];
}

export const permission = simulatedState<NotificationAuthorizationStatus>(
  'phone.notifications.permission',
  () => 'NotDetermined',
);

/** From this API level on, Android shows notices only once the person has allowed them. */
const ASKS_SINCE = 33;

export function permissionStatus(): NotificationAuthorizationStatus {
  const { name, version } = platform.current();
  const isUndecided = permission.get() === 'NotDetermined';
  return isUndecided && name === 'android' && version < ASKS_SINCE
    ? 'Authorized'
    : permission.get();
}

const stored = simulatedState<Tray>('phone.notifications', () => ({ pending: [], shown: [] }));

function without(id: string, notices: Notice[]) {
  return notices.filter((notice) => notice.id !== id);
}

/**
 * The notices at this moment. They follow from the clock and not from timers, so that they are
 * right after a clock jump or a reload.
 */
export function currentTray(): Tray {
  const { pending, shown } = stored.get();
  const now = Date.now();
  const arrived =
    permissionStatus() === 'Authorized' ? pending.filter(({ dueTime }) => dueTime <= now) : [];

  return {
    pending: pending.filter(({ dueTime }) => dueTime > now),
    shown: arrived.reduce((earlier, notice) => [notice, ...without(notice.id, earlier)], shown),
  };
}

export function deliverDueNotices(): void {
  stored.set(currentTray());
}

export function addNotice(notice: Notice): void {
  const { pending, shown } = currentTray();
  const all = [...without(notice.id, pending), notice];
  stored.set({ pending: all.toSorted((a, b) => a.dueTime - b.dueTime), shown });
}

export function removeNotice(from: keyof Tray, id: string): void {
  const tray = currentTray();
  stored.set({ ...tray, [from]: without(id, tray[from]) });
}
