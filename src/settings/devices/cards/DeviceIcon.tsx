/*
 * Draws a device's status icon from the props of a 'DeviceStatus' card, the type with a battery
 * badge, but with the small icon as its picture.
 */
import type { DeviceIdentifier } from '#connectivity/devices';
import { DeviceStatusIconView } from '#ui/devices';

import { getSmallDeviceIcon } from '../deviceLooks';
import { LiveCardProps } from './LiveCardProps';

export default function DeviceIcon({ deviceId }: { deviceId: DeviceIdentifier }) {
  return (
    <LiveCardProps deviceId={deviceId} cardType="DeviceStatus">
      {(card) => <DeviceStatusIconView {...card.statusIcon} icon={getSmallDeviceIcon(deviceId)} />}
    </LiveCardProps>
  );
}
