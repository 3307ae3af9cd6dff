import { useState } from 'react';

import {
  getTwoWordDeviceNameSubstitution,
  type DeviceIdentifier,
  type OrvelDeviceName,
} from '#connectivity/devices';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { RemoveDeviceAndLogoutBottomSheet, RemoveDeviceBottomSheet } from './removalSheets';
import { getString } from './strings';
import { useRemovalKind } from './useRemovalKind';

interface RemoveBandButtonProps {
  device: OrvelDeviceName;
  deviceIdentifier: DeviceIdentifier;
}

/**
 * The button that removes the band, with its sheet. People who'd have no device and no use for the
 * application left are signed out.
 */
export function RemoveBandButton({ device, deviceIdentifier }: RemoveBandButtonProps) {
  const [isModalVisible, setIsModalVisible] = useState(false);
  const kind = useRemovalKind();
  // The button only shows when it's known what it will do.
  if (!kind) return <RivuzeActivityIndicator />;

  const signsOut = kind === 'removeAndSignOut';
  const Sheet = signsOut ? RemoveDeviceAndLogoutBottomSheet : RemoveDeviceBottomSheet;

  function open() {
    sendAppDomainLogEvent('settings_device_page_remove_device_pressed', { device });
    setIsModalVisible(true);
  }

  return (
    <>
      <RivuzeSecondaryButton
        title={getString(signsOut ? 'remove_and_sign_out_button' : 'remove_button')}
        onPress={open}
        testID="settings_device_page_remove_device"
      />
      <Sheet
        isModalVisible={isModalVisible}
        toggleModal={() => setIsModalVisible(false)}
        deviceSubstitution={getTwoWordDeviceNameSubstitution(device)}
        unpairingSteps={[
          getString(device === 'qzv' ? 'unpairing_step_reset_qzv' : 'unpairing_step_reset_rossel'),
          getString('unpairing_step_forget'),
        ]}
        deviceIdentifier={deviceIdentifier}
      />
    </>
  );
}
