import * as v from 'valibot';

import { isIOS } from '#native';
import { NativeNotifications } from '#platform/notifications';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const TAPPED_KEY = 'allowNotificationTappedInOOBE';

async function isAllowPushNotificationTapped(): Promise<boolean> {
  return (await readStoredJson(TAPPED_KEY, v.boolean())) === true;
}

/**
 * Notes that the person has answered the phone's own question. It's kept after this run, so that
 * they aren't asked again.
 */
export function setAllowPushNotificationTapped(): Promise<void> {
  return RivuzePersistentStorage.setItem(TAPPED_KEY, JSON.stringify(true));
}

export async function shouldShowBatteryNotificationPage(): Promise<boolean> {
  if (!isIOS()) return false;
  if ((await NativeNotifications.getNotificationAuthorizationStatus()) === 'Authorized')
    return false;
  return !(await isAllowPushNotificationTapped());
}

/**
 * Asks for permission to notify. The phone asks only once, and after that the person has to use its
 * settings. Returns whether notices are wanted: false if the phone's question was declined, and
 * true for people who were sent to the settings.
 */
export async function requestPushNotificationPermission(): Promise<boolean> {
  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  if (status === 'Authorized') return true;

  if (isIOS() && status === 'NotDetermined') {
    return NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
  }
  NativeNotifications.goToOSNotificationSettings();
  return true;
}
