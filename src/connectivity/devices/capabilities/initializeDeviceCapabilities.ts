import { commonAccessorySetCapabilities, dispatch, type CapabilitySupport } from '#core/store';
import { describeError, Log } from '#platform/utilities';

import { DeviceChangeEventConverter } from '../bus/deviceChangeEvents';
import { getChannel } from '../bus/getChannel';
import { getPairedDevices } from '../registry/getPairedDevices';
import { noteDevices, reloadDevicesOnReturn } from '../registry/reloadDevices';
import { deviceToCapabilities, type DeviceCapabilities } from './deviceToCapabilities';

/**
 * Combines the capabilities of all devices. One device with a capability is enough. Live fitness
 * data is left out, as it's decided where it's used.
 */
function merge(devices: DeviceCapabilities[]): DeviceCapabilities {
  function supportOf(capability: keyof DeviceCapabilities): CapabilitySupport {
    const answers = devices.map((device) => device[capability]);
    if (answers.includes('SUPPORTED')) return 'SUPPORTED';
    return answers.includes('UNSUPPORTED') ? 'UNSUPPORTED' : 'UNKNOWN';
  }

  return {
    hapticFeedback: supportOf('hapticFeedback'),
    textMessageForwarding: supportOf('textMessageForwarding'),
    toneAnalysis: supportOf('toneAnalysis'),
    phoneCalls: supportOf('phoneCalls'),
    mediaControls: supportOf('mediaControls'),
  };
}

let runsStarted = 0;
let newestFinishedRun = 0;

/**
 * Puts the combined capabilities of the paired devices into the store. Without devices, it changes
 * nothing.
 */
export async function initializeDeviceCapabilities(): Promise<void> {
  runsStarted += 1;
  const run = runsStarted;

  const devices = await getPairedDevices();
  noteDevices(devices);
  const capabilities = await Promise.all(
    devices.map(({ namespace, identifier }) => deviceToCapabilities(namespace, identifier)),
  );

  // A newer run has finished first, and this one may have asked about a removed device.
  if (run < newestFinishedRun) return;
  newestFinishedRun = run;
  if (devices.length > 0) dispatch(commonAccessorySetCapabilities(merge(capabilities)));
}

function refreshCapabilities() {
  initializeDeviceCapabilities().catch((error: unknown) =>
    Log.error('DeviceCapabilities', `The capabilities stay as they were: ${describeError(error)}`),
  );
}

/**
 * Updates the capabilities now and after each change of devices, until the returned function is
 * called. When the person returns to the application, it checks whether another phone has changed
 * the devices.
 */
export function startListeningToDeviceChangeEvents(): () => void {
  const changes = getChannel(DeviceChangeEventConverter).receive().subscribe(refreshCapabilities);
  const stopReloading = reloadDevicesOnReturn();
  refreshCapabilities();
  return () => {
    changes.unsubscribe();
    stopReloading();
  };
}
