/*
 * Turns a band's state into the props of its card. Each type starts from the same small card with
 * a connection row and a battery row, and then changes what it needs. It reads no state of its
 * own, so equal arguments give equal looks.
 */
import type { DeviceIdentifier } from '#connectivity/devices';
import { navigate } from '#core/navigation';
import type { BatteryBadge, DeviceCardStatusRow, DeviceCardViewProps } from '#ui/devices';

import type { DeviceCardType } from '../DeviceCardType';
import { getDeviceName, getDeviceStatusIcons } from '../deviceLooks';
import { getString } from '../strings';

export interface BandState {
  isConnected: boolean;
  isSyncing: boolean;
  isCharging: boolean;
  /** The battery level as last reported by the band. */
  batteryPercentage?: number;
}

function connectionRow({ isConnected }: BandState): DeviceCardStatusRow {
  return isConnected
    ? { text: getString('tev_deivce_connection_connected'), color: 'brand600' }
    : { text: getString('tev_deivce_connection_disconnected'), color: 'core700' };
}

/**
 * The row with the battery level. It's hidden if the band isn't connected, as the level may be
 * outdated.
 */
function batteryRow({
  isConnected,
  isCharging,
  batteryPercentage,
}: BandState): DeviceCardStatusRow {
  const key = isCharging
    ? 'tev_device_battery_percentage_charging'
    : 'tev_device_battery_percentage';
  // Compared with undefined, so a level of 0 is still shown as a percentage.
  return isConnected && batteryPercentage !== undefined
    ? { text: getString(key, { batteryPercentage }), color: 'baseText' }
    : { text: getString('tev_device_battery_percentage_disconnected'), color: 'core700' };
}

/**
 * The order of the checks matters: syncing hides the level, even for a band that isn't connected.
 * Connected at 80% and not charging gives 'discharging' with 80, and the same band while syncing
 * gives 'syncing' with no level.
 */
function batteryBadge(band: BandState): BatteryBadge {
  const { batteryPercentage } = band;
  if (band.isSyncing) return { status: 'syncing' };
  if (!band.isConnected || batteryPercentage === undefined) return { status: 'unavailable' };
  return { status: band.isCharging ? 'charging' : 'discharging', batteryPercentage };
}

export function getPropsForBluetoothDevices(
  device: DeviceIdentifier,
  cardType: DeviceCardType,
  band: BandState,
): DeviceCardViewProps {
  const card: DeviceCardViewProps = {
    name: getDeviceName(device),
    statusIcon: {
      icon: getDeviceStatusIcons(device),
      status: band.isConnected ? 'connected' : 'disconnected',
    },
    statusRows: [connectionRow(band), batteryRow(band)],
    cardSize: 'small',
  };

  // There is no default, so a type added to DEVICE_CARD_TYPES needs a case here too.
  switch (cardType) {
    case 'SettingsMain':
      return { ...card, onPress: () => navigate('DevicePage') };
    case 'DeviceDetails':
      return { ...card, cardSize: 'large' };
    case 'DeviceStatus':
      // The battery moves from the second row to the icon's badge, so the level isn't given twice.
      return {
        ...card,
        statusIcon: { ...card.statusIcon, battery: batteryBadge(band) },
        statusRows: [connectionRow(band)],
      };
  }
}
