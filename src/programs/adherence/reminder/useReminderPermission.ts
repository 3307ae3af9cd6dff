import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { onAppStateChange } from '#native';
import { NativeNotifications } from '#platform/notifications';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('ReminderSettingContent');

/**
 * Whether the phone shows notices of the application. Who wants a reminder without that permission
 * is led to it, and `onGranted` is called once they are back with it.
 */
export function useReminderPermission(onGranted: () => void) {
  /** Undefined until the phone has answered. */
  const [isAllowed, setIsAllowed] = useState<boolean>();
  const [isSheetVisible, setIsSheetVisible] = useState(false);
  const isWanted = useRef(false);

  async function read() {
    const status = await NativeNotifications.getNotificationAuthorizationStatus();
    setIsAllowed(status === 'Authorized');
    return status;
  }

  async function ask(): Promise<boolean> {
    const status = await read();
    if (status === 'Authorized') return true;
    if (status === 'NotDetermined') {
      const answer = await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
      setIsAllowed(answer);
      return answer;
    }
    isWanted.current = true;
    setIsSheetVisible(true);
    return false;
  }

  const update = useEffectEvent(async () => {
    const status = await read();
    if (status !== 'Authorized' || !isWanted.current) return;
    isWanted.current = false;
    setIsSheetVisible(false);
    onGranted();
  });

  useEffect(() => {
    const follow = () =>
      void update().catch((error: unknown) =>
        log.error(`The permission can't be read: ${describeError(error)}`),
      );
    follow();
    return onAppStateChange((state) => {
      if (state === 'active') follow();
    });
  }, []);

  return { isAllowed, ask, isSheetVisible, hideSheet: () => setIsSheetVisible(false) };
}
