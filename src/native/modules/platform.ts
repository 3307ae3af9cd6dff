import { nativeModule } from '../nativeModule';

export type PlatformName = 'android' | 'ios';

export interface PlatformModule {
  readonly name: PlatformName;
  /** The API level on Android, and the system's major version on iOS. */
  readonly version: number;
}

const Platform = nativeModule<PlatformModule>('Platform');

export const getPlatformName = (): PlatformName => Platform.name;
export const isAndroid = (): boolean => Platform.name === 'android';
export const isIOS = (): boolean => Platform.name === 'ios';

/** The system's version for comparisons: the API level on Android, and the major version on iOS. */
export const getPlatformVersion = (): number => Platform.version;
