import { deviceInformationStore } from '#connectivity/devices';
import { Log } from '#platform/utilities';

/** Whether the person has a device of this type. False if the devices can't be read. */
export async function doesUserHaveDevice(deviceType: string): Promise<boolean> {
  try {
    const devices = await deviceInformationStore.getDevices();
    return devices.some(({ namespace }) => namespace === deviceType);
  } catch {
    Log.error('Nocturo', 'GetDevices failed while calling DIS');
    return false;
  }
}
