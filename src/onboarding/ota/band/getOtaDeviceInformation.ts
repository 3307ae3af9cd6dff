import { Connectivity, type Accessory, type DeviceInformation } from '#connectivity/accessory';
import { getState } from '#core/store';
import { createLogger, describeError, executeWithTimeout } from '#platform/utilities';

const log = createLogger('OtaManagerDevice');

/**
 * The band's information. The band itself is asked first, as the store's copy may be hours old, or
 * an earlier band's.
 */
export async function getOtaDeviceInformation(band: Accessory): Promise<DeviceInformation | null> {
  try {
    return await executeWithTimeout(async () => {
      const information = await Connectivity.getDeviceInformation(band);
      const text = await Connectivity.toLogString(information);
      log.info(`DeviceInformation From Connectivity Module: ${text}`);
      return information;
    });
  } catch (error) {
    log.error(
      `Could not get device info from Connectivity.getDeviceInformation: ${describeError(error)}`,
    );
    return getState().common?.accessory.deviceInformation ?? null;
  }
}
