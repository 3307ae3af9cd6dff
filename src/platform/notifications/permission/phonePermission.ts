import { BehaviorSubject } from 'rxjs';

import { NativeNotifications } from '#native';
import { describeError, useObservable } from '#platform/utilities';

import { log } from '../log';

/** Undefined until the phone has been asked. */
const isAllowed = new BehaviorSubject<boolean | undefined>(undefined);

/** Asks the phone, and tells all who show the answer. */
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

/** Whether the phone holds back all notifications, whatever their own switches say. */
export function useArePhoneNotificationsForbidden(): boolean {
  return useObservable(isAllowed) === false;
}
