import { buildSettings } from '#platform/utilities';

/**
 * The application's device type in the log upload service, which treats it like the band as a
 * device.
 */
export const DETDeviceType = 'RIVUZE_PHONE_APP';
export const DETDeviceTypeName = 'Rivuze phone application';

export const RivuzeLogContentType = 'RivuzeAppLog';
export const BAND_LOG_CONTENT_TYPE = 'RosselDeviceLog';

/** The serial number for devices that don't provide theirs. */
const UNKNOWN_SERIAL_NUMBER = 'Unknown';

/** The upload address for the logs of one device. */
export function createDETUploadUrl(serialNumber: string, deviceType: string): string {
  const device = [deviceType, serialNumber || UNKNOWN_SERIAL_NUMBER].map(encodeURIComponent);
  return `${buildSettings.get('logUploadEndpoint')}/devices/${device.join('/')}/logs`;
}
