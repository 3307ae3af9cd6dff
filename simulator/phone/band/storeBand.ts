import { storage } from '../modules/keyValueStore';
import { deviceInformationOf } from './BandState';
import { describeFirmware, type BandIdentity } from './models';
import { readBand } from './runBands';

/** Leaves in the phone's storage what the application keeps of a band that it has paired. */
export function storeBand(identity: BandIdentity): void {
  const band = readBand(identity);
  const records = {
    StoredAccessory: identity.accessory,
    StoredAccessoryDeviceInformation: deviceInformationOf(identity, band),
    StoredAccessoryFirmwareInformation: describeFirmware(identity, band.firmware),
    StoredAccessorySessionHealth: { state: 'Healthy' },
  };
  for (const [key, record] of Object.entries(records)) storage.set(key, JSON.stringify(record));
}
