import type { PallikCookieManagerModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

interface AccessoryCookies {
  serialNumber: string;
  deviceTypeId: string;
  deviceName: string;
}

const byDomain = simulatedState<Record<string, AccessoryCookies>>('phone.webCookies', () => ({}));

simulateModule<PallikCookieManagerModule>('PallikCookieManager', {
  async setAccessoryCookies(serialNumber, deviceTypeId, deviceName, domain) {
    byDomain.update((all) => ({ ...all, [domain]: { serialNumber, deviceTypeId, deviceName } }));
  },
});

export const webCookies = {
  of: (domain: string) => byDomain.get()[domain],
};
