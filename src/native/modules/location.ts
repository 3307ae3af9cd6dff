import { nativeModule } from '../nativeModule';

/** Older Android systems search for a band only while both of these hold. */
export interface LocationModule {
  /** Whether the phone's location services are switched on. */
  isLocationEnabled(): Promise<boolean>;
  /** Whether the application may use them. */
  isLocationAuthorized(): Promise<boolean>;
}

export const Location = nativeModule<LocationModule>('Location');
