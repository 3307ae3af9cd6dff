import type { PallikCookieManagerModule, WebViewManagerModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

interface AccessoryCookies {
  serialNumber: string;
  deviceTypeId: string;
  deviceName: string;
}

const byDomain = simulatedState<Record<string, AccessoryCookies>>('phone.webCookies', () => ({}));

const cookieStore: PallikCookieManagerModule = {
  async setAccessoryCookies(serialNumber, deviceTypeId, deviceName, domain) {
    byDomain.update((all) => ({ ...all, [domain]: { serialNumber, deviceTypeId, deviceName } }));
  },
};

simulateModule<PallikCookieManagerModule>('PallikCookieManager', cookieStore);
simulateModule<WebViewManagerModule>('NativeWebViewManager', cookieStore);

export const webCookies = {
  of: (domain: string) => byDomain.get()[domain],
};
