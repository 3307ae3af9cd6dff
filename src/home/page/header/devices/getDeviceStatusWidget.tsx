import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  isBandDeviceType,
  mapDeviceType,
  OrvelSolvyDeviceType,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { SyncSpinner } from '#connectivity/sync';
import { DeviceStatusIcon, DeviceStatusIconView } from '#ui/devices';
import { IcoBedsideDevice } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { noAccessoryOpacity, useBandLook, useConnectionStatus } from './deviceStates';
import { RivuzeAccessoryBatteryStatus } from './RivuzeAccessoryBatteryStatus';

const ICON_HEIGHT = 38;

const BEDSIDE_LOOKS = {
  Connected: 'connected',
  Disconnected: 'disconnected',
  PhoneOffline: 'disconnected',
  Unknown: 'error',
} as const;

interface DeviceProps {
  deviceIdentifier: DeviceIdentifier;
}

function RivuzeAccessoryConnectionStatus({ deviceIdentifier }: DeviceProps) {
  const look = useBandLook();

  return (
    <View style={styles.row}>
      <SyncSpinner notSyncingView={<RivuzeAccessoryBatteryStatus />} />
      {look && (
        <View testID={`band-${look}`} style={look === 'out-of-reach' && styles.outOfReach}>
          <DeviceStatusIcon
            deviceType={mapDeviceType(deviceIdentifier.namespace)}
            deviceIsConnected={look !== 'disconnected'}
            color="brand"
            height={ICON_HEIGHT}
          />
        </View>
      )}
    </View>
  );
}

function OrvelSolvyDeviceIcon({ deviceIdentifier }: DeviceProps) {
  const look = BEDSIDE_LOOKS[useConnectionStatus(deviceIdentifier)];

  return (
    <View style={styles.row}>
      <SyncSpinner />
      <View testID={`bedside-${look}`} style={styles.bedside}>
        <DeviceStatusIconView icon={{ type: 'svg', icon: IcoBedsideDevice }} status={look} />
      </View>
    </View>
  );
}

/** The widget for a device's state. Null for a type of device that this version doesn't know. */
export function getDeviceStatusWidget(device: DeviceIdentifier): ReactNode {
  if (isBandDeviceType(device.namespace)) {
    return <RivuzeAccessoryConnectionStatus deviceIdentifier={device} />;
  }
  return (
    device.namespace === OrvelSolvyDeviceType && <OrvelSolvyDeviceIcon deviceIdentifier={device} />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  outOfReach: { opacity: noAccessoryOpacity },
  bedside: { height: ICON_HEIGHT },
});
