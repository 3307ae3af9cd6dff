import { createLogger, RivuzePersistentStorage } from '#platform/utilities';

import { PROD_STORAGE_KEYS } from './storageKeys';

const log = createLogger('AiwCommon');

/** Whether this phone can run a camera workout. True until it was checked. */
export async function getDeviceCompatibilityStatus(): Promise<boolean> {
  const stored = await RivuzePersistentStorage.getItem(PROD_STORAGE_KEYS.IS_DEVICE_COMPATIBLE);
  const isCompatible = stored !== 'false';
  log.info(`Device compatibility status: ${isCompatible}`);
  return isCompatible;
}
