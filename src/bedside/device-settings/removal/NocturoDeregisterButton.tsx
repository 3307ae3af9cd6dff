import { useEffect, useState } from 'react';

import { settingsMetrics, TAG, testProps } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { getPairedDevices, type DeviceIdentifier } from '#connectivity/devices';
import {
  createLogger,
  describeError,
  executeWithTimeout,
  ONE_SECOND_MS,
} from '#platform/utilities';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { NocturoRemoveDevice, NocturoRemoveDeviceAndLogout } from './removalSheets';

const log = createLogger(TAG);
const LIMIT_MS = 5 * ONE_SECOND_MS;

async function hasOtherDevices(device: DeviceIdentifier): Promise<boolean> {
  try {
    // The devices are read again, because another phone may have removed this one since the page
    // was opened.
    const devices = await executeWithTimeout(getPairedDevices, LIMIT_MS);
    return devices.some(({ identifier }) => identifier !== device.identifier);
  } catch (error) {
    // Without an answer, nobody is signed out.
    log.warn(`The account's other devices are unknown: ${describeError(error)}`);
    return true;
  }
}

/**
 * The button that removes the device, with its sheet. If there is no other device, the person is
 * signed out too.
 */
export function NocturoDeregisterButton({ device }: { device: DeviceIdentifier }) {
  const [isVisible, setIsVisible] = useState(false);
  const [isLooking, setIsLooking] = useState(false);
  // The sheet is chosen when the button is pressed, because an open one must not change its action.
  const [Sheet, setSheet] = useState(() => NocturoRemoveDevice);

  useEffect(() => {
    if (!isVisible) settingsMetrics.recordCounter('DeregisterPress', 'Count', 1);
  }, [isVisible]);

  async function open() {
    setIsLooking(true);
    const isLast = !(await hasOtherDevices(device));
    setSheet(() => (isLast ? NocturoRemoveDeviceAndLogout : NocturoRemoveDevice));
    setIsLooking(false);
    setIsVisible(true);
  }

  return (
    <>
      <RivuzeSecondaryButton
        {...testProps('settingsDeviceDeregisterButtonTestId')}
        title={bedsideLocalization.getString('settings_device_remove_device_button_title')}
        isLoading={isLooking}
        onPress={() => void open()}
      />
      <Sheet
        isVisible={isVisible}
        toggleDeregisterModalVisible={() => setIsVisible(false)}
        device={device}
      />
    </>
  );
}
