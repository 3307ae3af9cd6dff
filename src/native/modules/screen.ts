import { nativeModule } from '../nativeModule';

export type ScreenOrientation = 'portrait' | 'landscape' | 'landscapeLeft' | 'landscapeRight';

export interface DeviceOrientationManagerModule {
  /**
   * Sets the screen's orientation, which then stays the same however the phone is held. It only turns
   * with "landscape", to whichever long side is down. The application starts upright. The shell
   * chooses which long side is down in "landscapeRight", and `AngleStreamer` measures from that side.
   */
  lockOrientation(orientation: ScreenOrientation): void;
}

export const DeviceOrientationManager = nativeModule<DeviceOrientationManagerModule>(
  'DeviceOrientationManager',
);

/**
 * Keeps the screen on, for the browser's form of `#native/keep-awake`. On a phone, a library does
 * this.
 */
export interface KeepAwakeModule {
  setKeptAwake(isKeptAwake: boolean): void;
}

export const NativeKeepAwake = nativeModule<KeepAwakeModule>('KeepAwake');
