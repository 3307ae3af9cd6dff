import { buildSettings } from '#platform/utilities';

/** To the log upload service the application is a device, as the band is. This is its type. */
export const DETDeviceType = 'RIVUZE_PHONE_APP';
export const DETDeviceTypeName = 'Rivuze phone application';

export const RivuzeLogContentType = 'RivuzeAppLog';
export const BAND_LOG_CONTENT_TYPE = 'RosselDeviceLog';

/** Not every phone tells its serial number. */
export const UNKNOWN_SERIAL_NUMBER = 'Unknown';

/** Where the logs of one device are posted. */
export function createDETUploadUrl(serialNumber: string, deviceType: string): string {
  const device = [deviceType, serialNumber || UNKNOWN_SERIAL_NUMBER].map(encodeURIComponent);
  return `${buildSettings.get('logUploadEndpoint')}/devices/${device.join('/')}/logs`;
}
