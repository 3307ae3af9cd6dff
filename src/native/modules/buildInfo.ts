import { nativeModule } from '../nativeModule';

/** For developers, for two circles of test users, and for everybody. */
export type BuildType = 'debug' | 'alpha' | 'beta' | 'store';

/** Which build this is, and on which phone it runs. */
export interface BuildInfoModule {
  readonly applicationVersion: string;
  readonly buildNumber: string;
  readonly buildType: BuildType;
  readonly marketplace: string;
  readonly packageName: string;

  readonly osVersion: string;
  readonly deviceModel: string;
  readonly deviceName: string;
  readonly manufacturer: string;
  /** Empty where the system doesn't tell it. */
  readonly serialNumber: string;
}

export const NativeBuildInfo = nativeModule<BuildInfoModule>('BuildInfo');
