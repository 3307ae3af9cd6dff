import { commonAccessoryReset, dispatch, toggleFullPageModalAction } from '#core/store';
import type { Accessory } from '#native';

import { setStoredAccessoryStatus } from '../session/accessoryStatus';
import { removeLastConnectionTime } from './lastConnectionTime';
import { removeContinuationToken } from './pipelineValues';
import { removeStoredAccessory } from './storedAccessory';
import {
  removeStoredAccessoryDeviceInforamtion,
  removeStoredAccessoryFirmwareInformation,
} from './storedInformation';

/** Forgets the band and everything about it, in the phone's storage and in the store. */
export async function removeAllStoredAccessoryData(accessory?: Accessory | null): Promise<void> {
  // The band is removed first, so that its events are ignored and can't write the other records
  // again.
  await removeStoredAccessory();

  // Without a band, the capabilities in the store are those of other devices.
  if (accessory) dispatch(commonAccessoryReset());
  setStoredAccessoryStatus('Disconnected');
  // Only a healthy session hides the full-page message, and without a band there won't be one.
  dispatch(toggleFullPageModalAction(false));

  await Promise.all([
    removeStoredAccessoryDeviceInforamtion(),
    removeStoredAccessoryFirmwareInformation(),
    removeContinuationToken(),
    accessory && removeLastConnectionTime(accessory),
  ]);
}
