import { nativeModule } from '../nativeModule';

/**
 * Android's store of web cookies, which tell the help pages which device is meant. The cookies'
 * names are up to the shell and these pages, as nothing here reads them.
 */
export interface PallikCookieManagerModule {
  /**
   * Sets a cookie for each of the first three parameters. Without a device, all three are empty.
   */
  setAccessoryCookies(
    serialNumber: string,
    deviceTypeId: string,
    deviceName: string,
    domain: string,
  ): Promise<void>;
}

export const PallikCookieManager = nativeModule<PallikCookieManagerModule>('PallikCookieManager');
