import { useEffect, useRef, useState } from 'react';

import { NativeNotifications } from '#native';
import { describeError, useReturnToForeground } from '#platform/utilities';

import { log } from '../log';
import { checkPhonePermission, readPhonePermission } from './phonePermission';

/** Asks for the phone's permission when a person switches a notification on. */
export function useNotificationPermission(onAnswer?: (isAllowed: boolean) => void) {
  const [isSheetVisible, setIsSheetVisible] = useState(false);
  const delayed = useRef<(() => void)[]>([]);
  useEffect(checkPhonePermission, []);

  function finishDelayed() {
    setIsSheetVisible(false);
    for (const switchOn of delayed.current.splice(0)) switchOn();
  }

  async function prompt(): Promise<boolean> {
    const isAllowed = await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
    await readPhonePermission();
    return isAllowed;
  }

  /**
   * Whether a notification can be switched on now. If not, `switchOn` is called once the permission
   * is granted.
   */
  async function ask(switchOn?: () => void): Promise<boolean> {
    const status = await readPhonePermission();
    if (status === 'Authorized') return true;

    if (status !== 'NotDetermined') setIsSheetVisible(true);
    else if (await prompt()) {
      finishDelayed();
      return true;
    }

    if (switchOn) delayed.current.push(switchOn);
    return false;
  }

  /** Follows the phone's settings, and also its prompt, which covers the application. */
  async function comeBack() {
    const isAllowed = (await readPhonePermission()) === 'Authorized';
    onAnswer?.(isAllowed);
    if (isAllowed) finishDelayed();
  }

  useReturnToForeground(() => {
    comeBack().catch((error: unknown) =>
      log.error(`The permission can't be read: ${describeError(error)}`),
    );
  });

  return { ask, isSheetVisible, hideSheet: () => setIsSheetVisible(false) };
}
