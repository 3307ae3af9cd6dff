import { deduplicateAsync, PfpLog } from '#fitness-plan/base';
import { NativeNotifications } from '#platform/notifications';

export const areNotificationsUndecided = async (): Promise<boolean> =>
  (await NativeNotifications.getNotificationAuthorizationStatus()) === 'NotDetermined';

async function askForPermission(): Promise<boolean> {
  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  if (status !== 'NotDetermined') return status === 'Authorized';

  PfpLog.info('User has no determined push notification permission - opening prompt now.');
  const isAllowed = await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
  PfpLog.info(`User chose to ${isAllowed ? 'enable' : 'deny'} push notification permission`);
  return isAllowed;
}

/** Asks the person once for permission to notify, if they haven't decided yet. */
export const authorizeNotifications: () => Promise<boolean> = deduplicateAsync(
  askForPermission,
  'authorizeNotifications',
);
