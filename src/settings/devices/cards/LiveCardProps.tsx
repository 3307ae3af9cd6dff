/*
 * Reads a device's live state with hooks, turns it into card props with a pure function, and hands
 * those to a render function. The namespace picks one of two followers, so a change in any state
 * they read draws the children again.
 */
import type { ReactNode } from 'react';

import { useNextAlarmText } from '#bedside/alarms';
import {
  isBandDeviceType,
  useConnectionStatus,
  useIsBandWell,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { useIsSyncing } from '#connectivity/sync-state';
import { useStoreSelector } from '#core/store';
import { getBatteryPercentage, type DeviceCardViewProps } from '#ui/devices';

import type { DeviceCardType } from '../DeviceCardType';
import { getPropsForBluetoothDevices } from './getPropsForBluetoothDevices';
import { getPropsForDisDevices } from './getPropsForDisDevices';

export interface CardChoice {
  deviceId: DeviceIdentifier;
  cardType: DeviceCardType;
}

interface Props extends CardChoice {
  children: (card: DeviceCardViewProps) => ReactNode;
}

/**
 * The band's state is read without the device's ID, which only goes on to the card's props.
 * Without device information in the store, the band counts as not charging.
 */
function OfBand({ deviceId, cardType, children }: Props) {
  const band = useStoreSelector(({ common }) => common?.accessory.deviceInformation);
  const state = {
    isConnected: useIsBandWell(),
    isSyncing: useIsSyncing(),
    isCharging: band?.batteryStatus === 'CHARGING',
    batteryPercentage: getBatteryPercentage(band),
  };
  return children(getPropsForBluetoothDevices(deviceId, cardType, state));
}

function OfBedsideDevice({ deviceId, cardType, children }: Props) {
  const state = {
    connection: useConnectionStatus(deviceId),
    isSyncing: useIsSyncing(),
    nextAlarmText: useNextAlarmText(deviceId),
  };
  return children(getPropsForDisDevices(deviceId, cardType, state));
}

/**
 * Follows a device, and passes its card's props to its children. This is a component, as each type
 * of device is followed with different hooks.
 */
export function LiveCardProps(props: Props) {
  // React mounts another component when the kind of device changes, so the two sets of hooks never
  // mix within one.
  const Follower = isBandDeviceType(props.deviceId.namespace) ? OfBand : OfBedsideDevice;
  return <Follower {...props} />;
}
