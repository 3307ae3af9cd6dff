import type { NotificationAuthorizationStatus } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { appState } from './appState';
import { deliverDueNotices, permission, permissionStatus } from './notificationTray';

const SETTINGS = { name: 'Settings', shows: "The application's notifications" };

/** Calls that wait for the permission. The prompt is open while there are any. */
const waitingCalls = simulatedState<((isAllowed: boolean) => void)[]>(
  'phone.notifications.prompt',
  () => [],
  { fleeting: true },
);

onKill(() => waitingCalls.set([]));

export async function promptForPermission(): Promise<boolean> {
  if (permissionStatus() !== 'NotDetermined') return permissionStatus() === 'Authorized';
  return appState.whileCovered(
    new Promise((resolve) => waitingCalls.update((calls) => [...calls, resolve])),
  );
}

export function openNotificationSettings(): void {
  appState.leaveFor(SETTINGS);
}

function setStatus(status: NotificationAuthorizationStatus) {
  // Notices that were due until now belong to the earlier status.
  deliverDueNotices();
  permission.set(status);
}

export const permissionControls = {
  /**
   * The permission's status. It's "NotDetermined" on a new phone, but "Authorized" on an old Android.
   * Notices only show while it is "Authorized".
   */
  status: permissionStatus,
  setStatus,

  isPromptOpen: () => waitingCalls.get().length > 0,
  answerPrompt(isAllowed: boolean) {
    const calls = waitingCalls.get();
    if (calls.length === 0) throw new Error('The prompt for notifications is not open.');
    waitingCalls.set([]);
    setStatus(isAllowed ? 'Authorized' : 'Denied');
    for (const answer of calls) answer(isAllowed);
  },

  isSettingsPageOpen: () => appState.otherApplication() === SETTINGS,
  leaveSettingsPage: () => appState.set('active'),
};
