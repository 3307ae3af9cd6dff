import { nativeModule } from '../nativeModule';

/**
 * The phone's location services. Android only searches for a device if both of these are true.
 */
export interface LocationModule {
  /** Whether the phone's location services are switched on. */
  isLocationEnabled(): Promise<boolean>;
  /**
   * Whether the application may use the precise location. With "Approximate", Android finds no band.
   */
  isLocationAuthorized(): Promise<boolean>;
}

export const Location = nativeModule<LocationModule>('Location');
