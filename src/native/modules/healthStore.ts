import { nativeModule } from '../nativeModule';

/**
 * The health store of the phone's operating system. The application only asks for access: what is read or
 * written there is the shell's.
 */
export interface HealthStoreModule {
  isOSFitnessDataModuleAvailable(): Promise<boolean>;
  /** Settles when the person has answered. The system doesn't tell how. */
  requestOSFitnessDataAccess(): Promise<void>;
}

export const NativeThirdPartyHealthData = nativeModule<HealthStoreModule>(
  'ThirdPartyHealthDataModule',
);
