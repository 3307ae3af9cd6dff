import type { DeviceInformation } from '#connectivity/accessory';
import {
  commonAccessorySetDeviceInformation,
  commonAccessorySetStatus,
  dispatch,
  useStoreSelector,
} from '#core/store';
import { KolvarDeviceType, RosselDeviceType } from '#home/device-onboarding';
import { RivuzeText } from '#ui/text';

import { Block, Buttons } from './parts';

const TYPE_NAMES = new Map<string | undefined, string>([
  [KolvarDeviceType, 'Kolvar'],
  [RosselDeviceType, 'Rossel'],
]);

const FAKE_BATTERY = { batteryStatus: 'DISCHARGING', batteryLevel: 50, batteryScale: 100 } as const;

const UNKNOWN_BAND: DeviceInformation = {
  name: '',
  serialNumber: '',
  deviceType: '',
  devicePresence: '',
  batteryStatus: 'UNKNOWN',
  batteryLevel: 0,
  batteryScale: 100,
};

/** Changes only the store: the band's next report puts it right. */
export function HeaderDeviceIconDebugUtil() {
  const information = useStoreSelector(({ common }) => common?.accessory.deviceInformation);
  const status = useStoreSelector(({ common }) => common?.accessory.accessoryStatus);

  function change(fields: Partial<DeviceInformation>) {
    dispatch(commonAccessorySetDeviceInformation({ ...(information ?? UNKNOWN_BAND), ...fields }));
  }

  function setStatus(next: 'Connected' | 'Disconnected') {
    if (!information?.batteryLevel) change(FAKE_BATTERY);
    dispatch(commonAccessorySetStatus(next));
  }

  return (
    <Block title="Header Device Icon Utility">
      <RivuzeText>Current Device: {TYPE_NAMES.get(information?.deviceType)}</RivuzeText>
      <Buttons
        actions={{
          'Set Kolvar': () => change({ deviceType: KolvarDeviceType }),
          'Set Rossel': () => change({ deviceType: RosselDeviceType }),
        }}
      />
      <RivuzeText>Connection Status: {status}</RivuzeText>
      <Buttons
        actions={{
          'Set Connected': () => setStatus('Connected'),
          'Set Disconnected': () => setStatus('Disconnected'),
        }}
      />
    </Block>
  );
}
