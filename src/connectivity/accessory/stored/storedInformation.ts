import {
  commonAccessorySetDeviceInformation,
  commonAccessorySetFirmwareInformation,
  dispatch,
  getState,
} from '#core/store';
import { DeviceInformationSchema, FirmwareInformationSchema } from '#native';

import { storageLog } from '../logs';
import { createMirroredRecord } from './createMirroredRecord';

const deviceInformation = createMirroredRecord({
  key: 'StoredAccessoryDeviceInformation',
  schema: DeviceInformationSchema,
  readStore: () => getState().common?.accessory.deviceInformation ?? null,
  writeStore: (value) => dispatch(commonAccessorySetDeviceInformation(value)),
});

const firmwareInformation = createMirroredRecord({
  key: 'StoredAccessoryFirmwareInformation',
  schema: FirmwareInformationSchema,
  readStore: () => getState().common?.accessory.firmwareInformation ?? null,
  writeStore: (value) => dispatch(commonAccessorySetFirmwareInformation(value)),
});

/** The band's information as last reported, or null. */
export const getStoredAccessoryDeviceInformation = deviceInformation.get;
/** Stores the band's information. If nothing has changed, nothing is written or redrawn. */
export const setStoredAccessoryDeviceInformation = deviceInformation.set;

export async function removeStoredAccessoryDeviceInforamtion(): Promise<void> {
  await deviceInformation.remove();
  storageLog.debug('Stored accessory device info has been cleared.');
}

export const getStoredAccessoryFirmwareInformation = firmwareInformation.get;
export const setStoredAccessoryFirmwareInformation = firmwareInformation.set;
export const removeStoredAccessoryFirmwareInformation = firmwareInformation.remove;
