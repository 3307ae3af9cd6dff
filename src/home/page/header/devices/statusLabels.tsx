import { isBandDeviceType, type DeviceIdentifier } from '#connectivity/devices';
import { describeBattery } from '#ui/devices';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2 } from '#ui/tokens';

import { getString } from '../strings';
import { useBandLook, useConnectionStatus, useIsBandWell, useIsSyncing } from './deviceStates';
import { useBandBattery } from './RivuzeAccessoryBatteryStatus';

const LABELS = {
  bandConnected: { text: 'wearable_connected_label', color: colors.lightBaseLink },
  bandDisconnected: { text: 'wearable_disconnected_label', color: colors.secondaryText },
  checking: { text: 'dis_device_checking_status', color: colors.secondaryText },
  Connected: { text: 'dis_device_connection_online', color: colors.lightBaseLink },
  Disconnected: { text: 'dis_device_connection_offline', color: colors.secondaryText },
  PhoneOffline: { text: 'dis_device_phone_offline', color: colors.secondaryText },
  Unknown: { text: 'dis_device_unknown_error', color: colors.error },
} as const;

/** Says in words what the header shows of the device only by pictures. */
export function useSpokenState(device: DeviceIdentifier): string {
  const isSyncing = useIsSyncing();
  const bandLook = useBandLook();
  const battery = useBandBattery();
  const connection = useConnectionStatus(device);

  if (!isBandDeviceType(device.namespace)) {
    return getString(LABELS[isSyncing ? 'checking' : connection].text);
  }
  const isConnected = bandLook === 'connected';
  return [
    bandLook && getString(LABELS[isConnected ? 'bandConnected' : 'bandDisconnected'].text),
    describeBattery(isSyncing ? { status: 'syncing' } : battery),
  ]
    .filter(Boolean)
    .join(', ');
}

function StatusLabel({ state }: { state: keyof typeof LABELS }) {
  const { text, color } = LABELS[state];
  return <RivuzeText style={[rivuzeFontsV2.small, { color }]}>{getString(text)}</RivuzeText>;
}

export function AccessoryStatusLabel() {
  return <StatusLabel state={useIsBandWell() ? 'bandConnected' : 'bandDisconnected'} />;
}

export function OrvelSolvyStatusLabel({ device }: { device: DeviceIdentifier }) {
  const status = useConnectionStatus(device);
  return <StatusLabel state={useIsSyncing() ? 'checking' : status} />;
}
