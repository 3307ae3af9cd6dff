import * as v from 'valibot';

import { isAndroid, isIOS } from '#native';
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

/**
 * Lets Android ask for the permission, once, as the page for it is only on iOS. Without it, the end
 * of the set-up plans no notices. Before Android 13 nobody is asked.
 */
export async function letAndroidAsk(): Promise<void> {
  if (isAndroid()) await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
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
