import { isIOS, NotificationAccess } from '#native';

/** What media controls need on Android. iOS lets a paired band control media by itself. */
export async function permissionsGrantedForNotificationListener(): Promise<boolean> {
  return isIOS() || NotificationAccess.isGranted();
}
