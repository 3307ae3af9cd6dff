import { nativeModule } from '../nativeModule';

export interface RemoteNotificationModule {
  /**
   * The push service's id for this phone. It's null or empty until the phone has registered. Some
   * shells don't have this.
   */
  getEndpointId?: () => Promise<string | null | undefined>;
}

export const NativeRemoteNotifications = nativeModule<RemoteNotificationModule>(
  'RemoteNotificationModule',
);
