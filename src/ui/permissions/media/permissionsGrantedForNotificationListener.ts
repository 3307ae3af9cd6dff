import { isIOS, NotificationAccess } from '#native';

/** Whether Android allows media controls. iOS lets a paired band control media by itself. */
export async function permissionsGrantedForNotificationListener(): Promise<boolean> {
  return isIOS() || NotificationAccess.isGranted();
}
