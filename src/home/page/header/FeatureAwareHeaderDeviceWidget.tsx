import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { DeviceIdentifier } from '#connectivity/devices';
import { disabledOpacity, minTouchSize } from '#ui/tokens';

import { DeviceExperienceGate } from './DeviceExperienceGate';
import { getDeviceStatusWidget } from './devices/getDeviceStatusWidget';
import { MultiDeviceIndicator } from './devices/MultiDeviceIndicator';
import { MyDevicesBottomSheet } from './devices/MyDevicesBottomSheet';
import { useSpokenState } from './devices/statusLabels';
import { getPreferredDevice, type DeviceList } from './devices/useDevices';
import { getString } from './strings';

interface DeviceButtonProps {
  device: DeviceIdentifier;
  numberOfDevices: number;
  onPress: () => void;
}

function DeviceButton({ device, numberOfDevices, onPress }: DeviceButtonProps) {
  const state = useSpokenState(device);

  return (
    <Pressable
      role="button"
      aria-label={[getString('my_devices_title'), state].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.widget, pressed && styles.pressed]}
    >
      {getDeviceStatusWidget(device)}
      <MultiDeviceIndicator numberOfDevices={numberOfDevices} />
    </Pressable>
  );
}

function HeaderDeviceWidget({ devices }: { devices: DeviceList }) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const device = getPreferredDevice(devices);
  if (!device) return null;

  return (
    <>
      <DeviceButton
        device={device}
        numberOfDevices={devices.length}
        onPress={() => setIsSheetOpen(true)}
      />
      <MyDevicesBottomSheet
        visible={isSheetOpen}
        devices={devices}
        onClose={() => setIsSheetOpen(false)}
      />
    </>
  );
}

/** The state of the preferred device. A press lists all devices. */
export function FeatureAwareHeaderDeviceWidget({ devices }: { devices: DeviceList }) {
  return (
    <DeviceExperienceGate name="HeaderDeviceWidget">
      <HeaderDeviceWidget devices={devices} />
    </DeviceExperienceGate>
  );
}

const styles = StyleSheet.create({
  widget: {
    minWidth: minTouchSize,
    height: minTouchSize,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  pressed: { opacity: disabledOpacity },
});
