import { nativeModule } from '../nativeModule';

/** The types of build: for developers, for two groups of test users, and for everybody. */
export type BuildType = 'debug' | 'alpha' | 'beta' | 'store';

/** Describes the build, and the phone on which it runs. */
export interface BuildInfoModule {
  readonly applicationVersion: string;
  readonly buildNumber: string;
  readonly buildType: BuildType;
  /**
   * The id of the store's marketplace for which the build was made. Requests for shopping lists
   * contain it.
   */
  readonly marketplace: string;
  readonly packageName: string;

  readonly osVersion: string;
  /**
   * The phone's model: the identifier on iOS, such as "iPhone15,2", and `Build.MODEL` on Android.
   * It's compared with lists of phones. If it contains "simulator" or "x86", the phone counts as
   * simulated, without a camera.
   */
  readonly deviceModel: string;
  /**
   * The name of the phone's model as a product. It's sent to services, so it must never be the name
   * that the owner has chosen.
   */
  readonly deviceName: string;
  readonly manufacturer: string;
  /** The phone's serial number. Empty if the system doesn't provide it. */
  readonly serialNumber: string;
}

export const NativeBuildInfo = nativeModule<BuildInfoModule>('BuildInfo');
