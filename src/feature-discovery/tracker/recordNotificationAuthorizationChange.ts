/*
 * Reads the phone's notification permission, reports it to analytics and returns a tracker that
 * holds it. The old status must be compared before it's replaced, as that's how a change is
 * noticed.
 */
import { NativeNotifications } from '#platform/notifications';

import { log, notificationLogEvent } from '../telemetry';
import type { FeatureDiscoveryTracker } from './FeatureDiscoveryTracker';
import { saveFeatureDiscoveryTrackerToAsyncStorage } from './trackerStorage';

const PERMISSION = 'OS_NOTIFICATION_PERMISSION';

/** Reports the phone's permission to analytics, and whether it has changed, and stores it. */
export async function recordNotificationAuthorizationChange(
  tracker: FeatureDiscoveryTracker,
): Promise<FeatureDiscoveryTracker> {
  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  // Not awaited, so a slow report doesn't hold up the storing.
  void notificationLogEvent('STATUS', {
    itemName: PERMISSION,
    itemType: '',
    category: '',
    subCategory: '',
    memberStatus: status,
  });

  const isDecided = status === 'Authorized' || status === 'Denied';
  // With no earlier status, the first decision counts as a change. `NotDetermined` is stored but
  // never reported as one.
  if (isDecided && status !== tracker.authorizationStatus) {
    void notificationLogEvent('INTERACTION', {
      objectName: PERMISSION,
      objectType: 'TOGGLE',
      objectValue: 'Allow Notifications',
      eventAction: status === 'Authorized' ? 'ON' : 'OFF',
      isSetting: '1',
      domainName: 'NOTIFICATIONS',
    });
  }
  log.debug('Emitted OS notification authorization metrics');

  // The given tracker stays unchanged, so callers must go on with the returned one.
  const updated = { ...tracker, authorizationStatus: status };
  await saveFeatureDiscoveryTrackerToAsyncStorage(updated);
  return updated;
}
