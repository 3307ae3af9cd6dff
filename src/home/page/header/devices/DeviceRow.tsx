import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  getTwoWordDeviceNameSubstitution,
  isBandDeviceType,
  mapDeviceType,
  OrvelDevice3,
  OrvelSolvyDeviceType,
  type DeviceIdentifier,
  type DeviceName,
} from '#connectivity/devices';
import { SyncSpinner } from '#connectivity/sync';
import { DeviceImage } from '#ui/devices';
import { BedsideDeviceSettings } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useConnectionStatus, useIsBandWell } from './deviceStates';
import { RivuzeAccessoryBatteryStatus } from './RivuzeAccessoryBatteryStatus';
import { AccessoryStatusLabel, OrvelSolvyStatusLabel } from './statusLabels';

const PICTURE = { width: 64, height: 64 };
const GAP = rivuzeSpacing.small + rivuzeSpacing.tiny;

/** The distance from a row's left edge to its texts. */
export const DEVICE_ROW_INDENT = PICTURE.width + GAP;

interface RowProps extends PropsWithChildren {
  name: DeviceName;
  picture?: ReactNode;
  isInReach?: boolean;
  label?: ReactNode;
}

function Row({ name, picture, isInReach, label, children }: RowProps) {
  return (
    <View accessible style={styles.row}>
      <View style={[PICTURE, !isInReach && styles.pale]}>{picture}</View>
      <View style={styles.texts}>
        <RivuzeText style={rivuzeFontsV2.medium}>
          {getTwoWordDeviceNameSubstitution(name).two_word_device_name}
        </RivuzeText>
        {label}
      </View>
      {children}
    </View>
  );
}

function BandRow({ device }: { device: DeviceIdentifier }) {
  const name = mapDeviceType(device.namespace);

  return (
    <Row
      name={name}
      picture={<DeviceImage deviceType={name} {...PICTURE} />}
      isInReach={useIsBandWell()}
      label={<AccessoryStatusLabel />}
    >
      <SyncSpinner notSyncingView={<RivuzeAccessoryBatteryStatus />} />
    </Row>
  );
}

function BedsideRow({ device }: { device: DeviceIdentifier }) {
  return (
    <Row
      name={OrvelDevice3}
      picture={<BedsideDeviceSettings {...PICTURE} />}
      isInReach={useConnectionStatus(device) === 'Connected'}
      label={<OrvelSolvyStatusLabel device={device} />}
    />
  );
}

/** A device with its picture, name and state. One of an unknown type has only a general name. */
export function DeviceRow({ device }: { device: DeviceIdentifier }) {
  if (isBandDeviceType(device.namespace)) return <BandRow device={device} />;
  if (device.namespace === OrvelSolvyDeviceType) return <BedsideRow device={device} />;
  return <Row name="unknown" />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    paddingVertical: rivuzeSpacing.small,
  },
  pale: { opacity: disabledOpacity },
  texts: { flex: 1 },
});
