import { nativeModule } from '../nativeModule';

/**
 * The health store of the phone's operating system. The application only asks for access: what is read or
 * written there is the shell's.
 */
export interface HealthStoreModule {
  isOSFitnessDataModuleAvailable(): Promise<boolean>;
  /**
   * Asks for access. Settles when the person has answered, but the system doesn't report the
   * answer.
   */
  requestOSFitnessDataAccess(): Promise<void>;
}

export const NativeThirdPartyHealthData = nativeModule<HealthStoreModule>(
  'ThirdPartyHealthDataModule',
);
