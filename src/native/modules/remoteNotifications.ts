import { nativeModule } from '../nativeModule';

export interface RemoteNotificationModule {
  /**
   * The id under which the push service knows this phone. Until the phone has registered, it is
   * null or empty. Not every native shell has this operation.
   */
  getEndpointId?: () => Promise<string | null | undefined>;
}

export const NativeRemoteNotifications = nativeModule<RemoteNotificationModule>(
  'RemoteNotificationModule',
);
