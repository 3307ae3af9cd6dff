import { nativeModule } from '../nativeModule';

export type ScreenOrientation = 'portrait' | 'landscape' | 'landscapeLeft' | 'landscapeRight';

export interface DeviceOrientationManagerModule {
  /** Turns the screen, and keeps it so however the phone is held. The application starts upright. */
  lockOrientation(orientation: ScreenOrientation): void;
}

export const DeviceOrientationManager = nativeModule<DeviceOrientationManagerModule>(
  'DeviceOrientationManager',
);

/** For the browser's form of `#native/keep-awake`: on a phone a library does this. */
export interface KeepAwakeModule {
  setKeptAwake(isKeptAwake: boolean): void;
}

export const NativeKeepAwake = nativeModule<KeepAwakeModule>('KeepAwake');
