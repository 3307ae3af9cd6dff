import * as v from 'valibot';

import { isIOS } from '#native';
import { NativeNotifications } from '#platform/notifications';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const TAPPED_KEY = 'allowNotificationTappedInOOBE';

async function isAllowPushNotificationTapped(): Promise<boolean> {
  return (await readStoredJson(TAPPED_KEY, v.boolean())) === true;
}

/** It outlasts the run: who has answered the phone's own question isn't asked again. */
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
 * The phone asks only once. After that, its settings are the only way. Answers whether notifications
 * are wanted: who was sent to the settings is taken at their word, and false is a no to the phone.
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
