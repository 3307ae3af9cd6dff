import { Connectivity, getConnectedAccessory, type Accessory } from '#connectivity/accessory';
import { describeError } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { log } from '../log';
import {
  setFailedBluetoothOffToastProps,
  setFailedEnableNoBandConnectionToastProps,
} from '../toasts';

/** The connected band, or null after a toast that tells why there is none. It never rejects. */
export async function reachBand(): Promise<Accessory | null> {
  try {
    if (!(await Connectivity.isBluetoothEnabled())) {
      toastApi.showToast(setFailedBluetoothOffToastProps);
      return null;
    }
    const band = await getConnectedAccessory();
    if (band) return band;
  } catch (error) {
    log.error(`The band can't be looked up: ${describeError(error)}`);
  }

  toastApi.showToast(setFailedEnableNoBandConnectionToastProps);
  return null;
}
