import { BehaviorSubject } from 'rxjs';

import { NativeNotifications } from '#native';
import { describeError, useObservable } from '#platform/utilities';

import { log } from '../log';

/** Whether notifications are allowed. Undefined until the phone has answered. */
const isAllowed = new BehaviorSubject<boolean | undefined>(undefined);

/** Reads the phone's permission, and updates all components that show it. */
export async function readPhonePermission() {
  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  isAllowed.next(status === 'Authorized');
  return status;
}

export function checkPhonePermission(): void {
  readPhonePermission().catch((error: unknown) =>
    log.error(`The permission can't be read: ${describeError(error)}`),
  );
}

/** Whether the phone blocks all notifications, whatever the application's own switches say. */
export function useArePhoneNotificationsForbidden(): boolean {
  return useObservable(isAllowed) === false;
}
