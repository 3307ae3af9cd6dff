import { nativeModule } from '../nativeModule';

/**
 * Android's store of web cookies, through which the help pages learn which device is meant. What the
 * cookies are called is open, between the shell and these pages: nothing here reads them.
 */
export interface PallikCookieManagerModule {
  /** Sets one cookie for each of the first three. Without a device, all three are empty. */
  setAccessoryCookies(
    serialNumber: string,
    deviceTypeId: string,
    deviceName: string,
    domain: string,
  ): Promise<void>;
}

export const PallikCookieManager = nativeModule<PallikCookieManagerModule>('PallikCookieManager');
