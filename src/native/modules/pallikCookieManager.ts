import { nativeModule } from '../nativeModule';

/** Android's store of web cookies, through which the help pages learn which device is meant. */
export interface PallikCookieManagerModule {
  setAccessoryCookies(
    serialNumber: string,
    deviceTypeId: string,
    deviceName: string,
    domain: string,
  ): Promise<void>;
}

export const PallikCookieManager = nativeModule<PallikCookieManagerModule>('PallikCookieManager');
