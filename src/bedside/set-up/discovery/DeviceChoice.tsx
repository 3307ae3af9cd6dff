/*
 * Shows the nearby devices as a radio list in a sheet and reports the person's actions to the
 * set-up flow. It keeps no selection of its own: a choice is sent as deviceMarked, and the marked
 * row is whatever selectedDevice says on the next render.
 */
import { testProps } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import type { DiscoveredDevice } from '../flow/machine/SetUpState';
import { sendToSetUp } from '../flow/setUpFlow';

const { getString } = bedsideLocalization;

/**
 * Carries no device, so the flow has to know the choice from its own state.
 */
const confirm = () => sendToSetUp({ type: 'deviceConfirmed' });

interface DeviceChoiceProps {
  isVisible: boolean;
  devices: readonly DiscoveredDevice[];
  /**
   * A position in devices, not an identifier.
   */
  selectedDevice: number;
}

/**
 * Lets the person choose among several nearby devices. A touch beside the sheet also connects the
 * selected one.
 */
export function DeviceChoice({ isVisible, devices, selectedDevice }: DeviceChoiceProps) {
  // The position becomes the option's value and returns as the index in deviceMarked, so the
  // options must keep the order of devices. It also tells apart devices that advertise the same
  // name.
  const options = devices.map(({ advertisedName }, value) => ({ name: advertisedName, value }));

  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={confirm}
      title={getString('oobe_bt_select_device')}
      footer={
        <RivuzePrimaryButton
          {...testProps('SelectDeviceButton')}
          title={getString('oobe_button_connect')}
          onPress={confirm}
        />
      }
    >
      <RivuzeRadioPicker
        options={options}
        selectedOption={options[selectedDevice]}
        onSelectionChange={({ value }) => sendToSetUp({ type: 'deviceMarked', index: value })}
      />
    </RivuzeBottomSheet>
  );
}
