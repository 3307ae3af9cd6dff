/*
 * Turns a bedside device's state into the props of its card. The first row tells the connection,
 * and the second one the next alarm if it's known. Syncing changes the words of the first row but
 * not the icon's status, which follows the connection.
 */
import { Endpoint } from '#bedside/alarms';
import type { ConnectionStatus, DeviceIdentifier } from '#connectivity/devices';
import { navigate } from '#core/navigation';
import type { DeviceCardNavRow, DeviceCardStatusRow, DeviceCardViewProps } from '#ui/devices';
import { IcoAlarmsSettings } from '#ui/icons';

import type { DeviceCardType } from '../DeviceCardType';
import { getDeviceName, getDeviceStatusIcons } from '../deviceLooks';
import { getString } from '../strings';

export interface BedsideState {
  connection: ConnectionStatus['status'];
  isSyncing: boolean;
  /** The next alarm. Undefined while the device's alarms aren't known. */
  nextAlarmText?: string;
}

/**
 * Needs an entry for each connection status, as it's indexed without a fallback. An offline phone
 * has its own text, but shares the icon status of a disconnected device.
 */
const CONNECTIONS = {
  Connected: { status: 'connected', text: 'dis_device_connection_online', color: 'brand600' },
  Disconnected: { status: 'disconnected', text: 'dis_device_connection_offline', color: 'core700' },
  PhoneOffline: { status: 'disconnected', text: 'dis_device_phone_offline', color: 'core700' },
  Unknown: { status: 'error', text: 'dis_device_unknown_error', color: 'error' },
} as const;

const CHECKING = { text: 'dis_device_checking_status', color: 'core600' } as const;

/**
 * The endpoint is made from the device's own identifier and namespace, so the alarms page opens
 * for this device.
 */
function alarmsShortcut({ identifier, namespace }: DeviceIdentifier): DeviceCardNavRow {
  const endpoint = new Endpoint(identifier, namespace);
  return {
    icon: IcoAlarmsSettings,
    text: getString('dis_device_alarms'),
    onPress: () => navigate('AlarmsHomePage', { endpoint }),
  };
}

export function getPropsForDisDevices(
  device: DeviceIdentifier,
  cardType: DeviceCardType,
  { connection, isSyncing, nextAlarmText }: BedsideState,
): DeviceCardViewProps {
  // 'Unknown' while syncing gives the text for checking, though the icon's status is still
  // 'error'.
  const { text, color } = isSyncing ? CHECKING : CONNECTIONS[connection];
  const connectionRow = { text: getString(text), color };
  // Only undefined leaves the row out; any string, whatever its length, keeps it.
  const withSecondRow = (second?: string): DeviceCardStatusRow[] =>
    second === undefined ? [connectionRow] : [connectionRow, { text: second, color: 'baseText' }];

  const card: DeviceCardViewProps = {
    name: getDeviceName(device),
    statusIcon: { icon: getDeviceStatusIcons(device), status: CONNECTIONS[connection].status },
    statusRows: withSecondRow(nextAlarmText),
    cardSize: 'small',
  };

  switch (cardType) {
    case 'SettingsMain':
      return {
        ...card,
        navRows: [alarmsShortcut(device)],
        onPress: () => navigate('NocturoSettingsStarterPage'),
        showTooltip: true,
      };
    case 'DeviceDetails':
      return { ...card, cardSize: 'large' };
    case 'DeviceStatus':
      // The badge never has a level here. While syncing, the second row stays in place but doesn't
      // show the next alarm.
      return {
        ...card,
        statusIcon: {
          ...card.statusIcon,
          battery: { status: isSyncing ? 'syncing' : 'unavailable' },
        },
        statusRows: withSecondRow(isSyncing ? '' : nextAlarmText),
      };
  }
}
