import { nativeModule } from '../nativeModule';

/** The kinds of build: for developers, for two circles of test users, and for everybody. */
export type BuildType = 'debug' | 'alpha' | 'beta' | 'store';

/** Which build this is, and on which phone it runs. */
export interface BuildInfoModule {
  readonly applicationVersion: string;
  readonly buildNumber: string;
  readonly buildType: BuildType;
  /** The id of the store's marketplace that the build is for. Shopping lists are asked for with it. */
  readonly marketplace: string;
  readonly packageName: string;

  readonly osVersion: string;
  /**
   * On iOS the identifier, as "iPhone15,2", on Android `Build.MODEL`: lists of phones are compared with
   * it. With "simulator" or "x86" in it, the phone counts as played by a computer, without a camera.
   */
  readonly deviceModel: string;
  /** The product's name. Services are told it, so it's never the name that the owner gave the phone. */
  readonly deviceName: string;
  readonly manufacturer: string;
  /** Empty where the system doesn't tell it. */
  readonly serialNumber: string;
}

export const NativeBuildInfo = nativeModule<BuildInfoModule>('BuildInfo');
