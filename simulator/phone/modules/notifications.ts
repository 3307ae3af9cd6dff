import type { NotificationsEvents, NotificationsModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';
import {
  openNotificationSettings,
  permissionControls,
  promptForPermission,
} from './notificationPermission';
import { addNotice, currentTray, removeNotice } from './notificationTray';

const openedInfo = simulatedState<object | null>('phone.notifications.opened', () => null, {
  fleeting: true,
});

const { emit } = simulateModule<NotificationsModule, NotificationsEvents>(
  'NotificationsModule',
  {
    sendInstantNotification: (notification) => addNotice({ ...notification, dueTime: Date.now() }),

    scheduleNotification(notification, { scheduledDateTimeEpochMs }) {
      if (!/^\d+$/.test(scheduledDateTimeEpochMs)) throw nativeError('INVALID_TRIGGER');
      addNotice({ ...notification, dueTime: Number(scheduledDateTimeEpochMs) });
    },

    deleteScheduledNotification: ({ id }) => removeNotice('pending', id),

    async takeOpenedNotificationInfo() {
      const info = openedInfo.get();
      openedInfo.set(null);
      return info;
    },

    getNotificationAuthorizationStatus: async () => permissionControls.status(),
    triggerFirstTimeNotificationPermissionPrompt: promptForPermission,
    goToOSNotificationSettings: openNotificationSettings,
  },
  { extras: ['takeOpenedNotificationInfo'] },
);

export const notifications = {
  ...permissionControls,

  /** The notices to come, the next first. */
  pending: () => currentTray().pending,
  /** The shown notices, the newest first. */
  shown: () => currentTray().shown,
  dismiss: (id: string) => removeNotice('shown', id),

  /**
   * Taps a notice, which opens the application. If it was killed, start it next: the tap waits for
   * it.
   */
  tap(id: string) {
    const notice = currentTray().shown.find((shown) => shown.id === id);
    if (!notice) throw new Error(`The phone shows no notice "${id}".`);

    removeNotice('shown', id);
    openedInfo.set(notice.notificationInfo);
    appState.set('active');
    emit('NotificationOpened', null);
  },
};
