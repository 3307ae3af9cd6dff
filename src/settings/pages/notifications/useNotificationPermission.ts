import { useEffect, useRef, useState } from 'react';

import { isIOS } from '#native';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { NativeNotifications } from '#platform/notifications';
import { describeError } from '#platform/utilities';

import { log } from './log';
import { checkPhonePermission, readPhonePermission } from './phonePermission';
import { useReturnToForeground } from './useReturnToForeground';

/** Whether a change may happen now. If not, `switchOn` is called once the permission is there. */
export type Precheck = (isOn: boolean, switchOn?: () => void) => Promise<boolean>;

function logPermission(isAllowed: boolean) {
  sendAppDomainLogEvent('system_permission_notifications_allow', {
    setting_enabled: isAllowed ? '1' : '0',
  });
}

async function triggerNotificationPermissionPrompt(): Promise<boolean> {
  const isAllowed = await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
  if (isAllowed || isIOS()) logPermission(isAllowed);
  await readPhonePermission();
  return isAllowed;
}

/** Leads a person who switches a notification on to the phone's permission for it. */
export function useNotificationPermission() {
  const [isSheetVisible, setIsSheetVisible] = useState(false);
  const delayedSwitchCallbacks = useRef<(() => void)[]>([]);
  useEffect(checkPhonePermission, []);

  function finishDelayedSwitches() {
    for (const switchOn of delayedSwitchCallbacks.current.splice(0)) switchOn();
  }

  const precheck: Precheck = async (isOn, switchOn) => {
    if (!isOn) return true;

    const status = await readPhonePermission();
    if (status === 'Authorized') return true;

    if (status !== 'NotDetermined') setIsSheetVisible(true);
    else if (await triggerNotificationPermissionPrompt()) {
      finishDelayedSwitches();
      return true;
    }

    if (switchOn) delayedSwitchCallbacks.current.push(switchOn);
    return false;
  };

  async function comeBack() {
    const status = await readPhonePermission();
    logPermission(status === 'Authorized');
    if (status === 'Authorized') finishDelayedSwitches();
  }

  useReturnToForeground(() => {
    comeBack().catch((error: unknown) =>
      log.error(`The permission can't be read: ${describeError(error)}`),
    );
  });

  return { precheck, isSheetVisible, hideSheet: () => setIsSheetVisible(false) };
}
