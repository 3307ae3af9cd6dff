import { Connectivity, getConnectedAccessory, type Accessory } from '#connectivity/accessory';
import { describeError } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { log } from '../log';
import {
  setFailedBluetoothOffToastProps,
  setFailedEnableNoBandConnectionToastProps,
} from '../toasts';

/**
 * The connected band. If there is none, a toast explains it and the result is null. It never
 * rejects.
 */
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
